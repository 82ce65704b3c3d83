import { path } from '@framework/engagement/service/http';
import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { componentTable, findComponent } from './componentTable';
import { formatApiComponentsAsLayoutBuilderObject } from './formatComponents';
import type { LayoutBuilderObject } from './LayoutBuilderObject';
import { type PublishedScreenComponent, readComponents } from './PublishedScreenComponent';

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
function downloadOnce({ appId, screenId }: PageRequest): Promise<Components> {
  const pathname = path`/properties/${appId}/published-screens/${screenId}/components`;
  const url = env.appBuilder.baseURL + pathname;
  const loading = downloads.get(url) ?? download(url);
  downloads.set(url, loading);
  loading.catch(() => downloads.delete(url));
  return loading;
}

/** Evaluates all components' modules while the page downloads: Metro loads an import when it is first read. */
const prepareComponents = () =>
  new Promise((resolve) => setTimeout(() => resolve(Object.keys(componentTable))));

/** Loads a published page, and returns the tree of its components. */
export async function loadPage(page: PageRequest): Promise<LayoutBuilderObject> {
  const [components] = await Promise.all([downloadOnce(page), prepareComponents()]);
  for (const type of new Set(components.map((component) => component.type))) {
    if (!findComponent(type)) console.warn(`${type} does not have a default export, failed to load.`);
  }
  return formatApiComponentsAsLayoutBuilderObject(components);
}
