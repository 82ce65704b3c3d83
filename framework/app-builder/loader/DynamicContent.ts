import { path } from '@framework/engagement/service/http';
import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import type { AppValues } from './AppValues';
import { formatApiComponentsAsLayoutBuilderObject } from './formatComponents';
import { getDataSources } from './getDataSources';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { makeRegisterUnknownComponent, prepareComponents } from './makeRegisterUnknownComponent';
import { type PublishedScreenComponent, readComponents } from './PublishedScreenComponent';
import { layoutBuilderObjectRenderer } from './simpleLayoutBuilderObject';

export type PageRequest = {
  /** The app to which the page belongs. The app-builder calls it a "property". */
  appId: number | string;
  screenId: number | string;
};

type Components = readonly PublishedScreenComponent[];

/** The downloaded and pending pages by URL. */
const downloads = new Map<string, Promise<Components>>();

async function download(url: string): Promise<Components> {
  const { data } = await createHttpClient().get<unknown>(url);
  return readComponents(data);
}

/** Downloads a page once per app start. After a failure, the next call tries again. */
function loadPage({ appId, screenId }: PageRequest): Promise<Components> {
  const pathname = path`/properties/${appId}/published-screens/${screenId}/components`;
  const url = env.appBuilder.baseURL + pathname;
  const loading = downloads.get(url) ?? download(url);
  downloads.set(url, loading);
  loading.catch(() => downloads.delete(url));
  return loading;
}

/** A single load of a published page. */
export class DynamicContent {
  readonly #page: PageRequest;

  constructor(page: PageRequest) {
    this.#page = page;
  }

  /** Resolves to the tree of the page, once all of its components are registered. */
  async loadApp(app: Omit<AppValues, 'dataSources'>): Promise<LayoutBuilderObject> {
    const dataSources = await getDataSources();
    const [components] = await Promise.all([loadPage(this.#page), prepareComponents()]);
    const layout = layoutBuilderObjectRenderer(
      formatApiComponentsAsLayoutBuilderObject(components, { ...app, dataSources }),
    );
    makeRegisterUnknownComponent(layout);
    return layout;
  }
}
