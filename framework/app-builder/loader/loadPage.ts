import { path } from '@framework/engagement/service/path';
import { env } from '@framework/env/env';
import { createHttpClient } from '@framework/http/createHttpClient';
import { componentTable, findComponent } from './componentTable';
import { type PageNode, readPage } from './readPage';

export type PageRequest = {
  /** The app to which the page belongs. The app-builder calls it a "property". */
  appId: number | string;
  screenId: number | string;
};

/** The downloaded and pending pages by URL. */
const downloads = new Map<string, Promise<PageNode>>();

const listTypes = ({ childObjects = [], type }: PageNode): readonly string[] => [
  type,
  ...childObjects.flatMap(listTypes),
];

async function download(url: string): Promise<PageNode> {
  const { data } = await createHttpClient().get<unknown>(url);
  const page = readPage(data);
  for (const type of new Set(listTypes(page))) {
    if (!findComponent(type)) console.warn(`${type} does not have a default export, failed to load.`);
  }
  return page;
}

/** Downloads a page once per app start. After a failure, the next call tries again. */
function downloadOnce({ appId, screenId }: PageRequest): Promise<PageNode> {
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

/** Loads a published page. */
export async function loadPage(request: PageRequest): Promise<PageNode> {
  const [page] = await Promise.all([downloadOnce(request), prepareComponents()]);
  return page;
}
