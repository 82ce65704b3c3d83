import { transformMenuData } from '@/commerce/products/transformMenuData';
import { buildMenusQuery } from '@/commerce/storefront/menus.documents';
import { createNumberedVariables } from '@/commerce/storefront/numberedDocuments';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { openShopClient } from '@/commerce/storefront/storeClients';
import { delay } from '@/core/utilities/timing';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

/** Loads menus in the given order, with `undefined` for missing ones. */
async function requestBatch(handles: readonly string[]) {
  await delay(0);
  pendingBatch = undefined;
  const client = await openShopClient();
  const response = await client.request(buildMenusQuery(handles.length), {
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

const menuQuery = defineQuery((handle: string) => ({
  key: ['shopify', 'menu', handle],
  fetch: () => fetchMenu(handle),
  access: 'everybody',
}));

export const useShopifyMenuQuery = ({ enabled, handle }: { enabled?: boolean; handle: string }) =>
  useDefinedQuery(menuQuery(handle), { enabled });
