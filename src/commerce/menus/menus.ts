import { content } from '@framework/env/env';
import { buildMenusQuery } from '@/commerce/storefront/menus.documents';
import { createNumberedVariables } from '@/commerce/storefront/numberedDocuments';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { requestShop } from '@/commerce/storefront/storeClients';
import { delay } from '@/core/utilities/timing';
import { defineQuery } from '@/state/query/defineQuery';

type Maybe<T> = T | null | undefined;
type Menu<I> = { handle: string; items?: Maybe<readonly I[]> };

const SECONDARY_MENU = '2024-secondary';

const isWithin = (host: string, domain: string) => host === domain || host.endsWith(`.${domain}`);

/** Returns whether a URL opens the web site's chat, which does not work inside the app. */
export function isCorlaChatUrl(url: Maybe<string>): boolean {
  if (!url || !URL.canParse(url)) return false;
  const { hostname, pathname } = new URL(url);
  return isWithin(hostname, content.webDomain) && pathname.replace(/\/+$/, '') === '/chat';
}

/** Replaces links to the chat with the help desk's contact page. */
export function transformMenuData<I extends { url?: Maybe<string> }, M extends Menu<I>>(menu: M): M {
  if (menu.handle !== SECONDARY_MENU || !menu.items) return menu;
  return {
    ...menu,
    items: menu.items.map((item) =>
      isCorlaChatUrl(item.url) ? { ...item, url: content.helpContactUrl } : item,
    ),
  };
}

/** Loads menus in the given order, with `undefined` for missing ones. */
async function requestBatch(handles: readonly string[]) {
  await delay(0);
  pendingBatch = undefined;
  const response = await requestShop(buildMenusQuery(handles.length), {
    ...createNumberedVariables('handle', handles),
    ...(await getRequestContext()),
  });
  return handles.map((_handle, index) => {
    const menu = response[`menu${index}`];
    return menu ? transformMenuData(menu) : undefined;
  });
}

let pendingBatch: { handles: string[]; response: ReturnType<typeof requestBatch> } | undefined;

/** Loads one of the shop's menus. Simultaneous calls share a request. */
export async function fetchMenu(handle: string) {
  if (!pendingBatch) {
    const handles: string[] = [];
    pendingBatch = { handles, response: requestBatch(handles) };
  }
  const { response, handles } = pendingBatch;
  const index = handles.push(handle) - 1;
  return (await response)[index];
}

export const menuQuery = defineQuery((handle: string) => ({
  key: ['shopify', 'menu', handle],
  fetch: () => fetchMenu(handle),
  access: 'everybody',
}));
