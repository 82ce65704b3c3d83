import { readResourceId } from '@framework/storefront-api/ids';
import { createNumberedVariables } from '@/commerce/storefront/numberedDocuments';
import { buildAvailabilityQuery } from '@/commerce/storefront/products.documents';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { requestShop } from '@/commerce/storefront/storeClients';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import type { FullProduct, ListProduct } from '@/records/shop/CorlaProduct';
import { defineQuery } from '@/state/query/defineQuery';

/* Loads only the availability of products, by handle or id, for the color swatches of tiles. */

const KEY = ['shopify', 'available'];

async function fetchAvailable(idsOrHandles: readonly string[]): Promise<string[]> {
  const { country } = await getRequestContext();
  const ids = idsOrHandles.map((idOrHandle) => readResourceId(idOrHandle));
  const handles = idsOrHandles.map((idOrHandle, index) => (ids[index] ? undefined : idOrHandle));
  const response = await requestShop(buildAvailabilityQuery(idsOrHandles.length), {
    country,
    ...createNumberedVariables('id', ids),
    ...createNumberedVariables('handle', handles),
  });
  return idsOrHandles.filter((_idOrHandle, index) => response[`p${index}`]?.availableForSale);
}

/** The pending request, shared by a list's tiles. It is sent at the end of the current tick. */
let pendingRequest: Promise<string[] | undefined> | undefined;
const pendingIdsOrHandles = new Set<string>();

async function sendPending(): Promise<string[] | undefined> {
  await delay(0);
  const idsOrHandles = [...pendingIdsOrHandles];
  pendingRequest = undefined;
  pendingIdsOrHandles.clear();
  try {
    return await fetchAvailable(idsOrHandles);
  } catch (error) {
    logError(error);
    return undefined;
  }
}

/** Returns which of these products are available, or undefined if the request failed. */
export const availableProductsQuery = defineQuery((idsOrHandles: readonly string[]) => ({
  key: [...KEY, ...idsOrHandles],
  fetch: async () => {
    for (const idOrHandle of idsOrHandles) pendingIdsOrHandles.add(idOrHandle);
    pendingRequest ??= sendPending();
    const available = await pendingRequest;
    return available && idsOrHandles.filter((idOrHandle) => available.includes(idOrHandle));
  },
  access: 'everybody',
  hideLog: true,
  refetchOnMount: ({ state }) => (state.data ? true : 'always'),
}));

/** Loads the availability of all colors on a list's page in one request, before its tiles request it. */
export function prefetchColorAvailability(products: readonly ListProduct[]): void {
  for (const { swatches } of products) {
    if (swatches?.length) void availableProductsQuery(swatches.map(({ product }) => product)).prefetch();
  }
}

/** Updates a product's cached availability, which the tiles of its other colors show. */
export function updateColorAvailability({
  available,
  id,
  slug,
}: Pick<FullProduct, 'available' | 'id' | 'slug'>): void {
  const isSameProduct = (idOrHandle: unknown) => idOrHandle === id || idOrHandle === slug;
  queryClient.setQueriesData<string[]>(
    { queryKey: KEY, predicate: ({ queryKey }) => queryKey.some(isSameProduct) },
    (idsOrHandles) =>
      idsOrHandles?.filter((idOrHandle) => !isSameProduct(idOrHandle)).concat(available ? [id, slug] : []),
  );
}
