import { menuShopifyDataSourcePromise } from '@/commerce/storefront/statelessDataSources';
import { delay } from '@/core/utilities/timing';
import { defineQuery, useDefinedQuery } from '@/state/query/defineQuery';

async function requestBatch(handles: readonly string[]) {
  await delay(0);
  pendingBatch = undefined;
  return (await menuShopifyDataSourcePromise()).fetchMenus(handles);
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
