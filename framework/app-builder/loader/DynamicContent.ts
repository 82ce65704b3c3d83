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

/**
 * The URLs from which pages are loaded: as the retailer's staff have published them, as they are tried out, and from
 * the machine on which they are built.
 */
const getAddresses = () => ({
  prod: env.appBuilder.baseURL,
  uat: env.appBuilder.testBaseURL,
  local: 'http://localhost:8888/v1',
});

export type PageRequest = {
  /** The property in the app-builder to which the page belongs. */
  appId: number | string;
  screenId: number | string;
  createEnvironment?: keyof ReturnType<typeof getAddresses>;
};

type Parts = readonly PublishedScreenComponent[];

/** The pages that were downloaded or are on their way, by address. */
const downloads = new Map<string, Promise<Parts>>();

async function download(url: string): Promise<Parts> {
  const { data } = await createHttpClient().get<unknown>(url);
  return readComponents(data);
}

/** Returns a page, which is downloaded once for as long as the app runs. After a failure, the next call tries again. */
function loadPage({ appId, createEnvironment = 'prod', screenId }: PageRequest): Promise<Parts> {
  const place = path`/properties/${appId}/published-screens/${screenId}/components`;
  const url = getAddresses()[createEnvironment] + place;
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

  /** Returns the tree of the page, once all components that it names are registered. */
  async loadApp(app: Omit<AppValues, 'dataSources'>): Promise<LayoutBuilderObject> {
    const dataSources = await getDataSources();
    const [parts] = await Promise.all([loadPage(this.#page), prepareComponents()]);
    const layout = layoutBuilderObjectRenderer(
      formatApiComponentsAsLayoutBuilderObject(parts, { ...app, dataSources }),
    );
    makeRegisterUnknownComponent(layout);
    return layout;
  }
}
