import { readResourceId } from '@framework/storefront-api/ids';
import { numbered } from '@/commerce/storefront/numbered';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { request } from '@/commerce/storefront/shop';
import { logError } from '@/core/logging/console';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import type { ListProduct, PageProduct } from '@/records/shop/CorlaProduct';
import { defineQuery } from '@/state/query/defineQuery';
import { buildAvailabilityQuery } from '../availability.documents';

/* Loads only the availability of products, by handle or id, for the color swatches of tiles. */

const KEY = ['shopify', 'available'];

async function fetchAvailable(names: readonly string[]): Promise<string[]> {
  const { country } = await getRequestContext();
  const ids = names.map((name) => readResourceId(name));
  const handles = names.map((name, index) => (ids[index] ? undefined : name));
  const response = await request(buildAvailabilityQuery(names.length), {
    country,
    ...numbered('id', ids),
    ...numbered('handle', handles),
  });
  return names.filter((_name, index) => response[`p${index}`]?.availableForSale);
}

/** The pending request, shared by a list's tiles. It is sent at the end of the current tick. */
let pendingRequest: Promise<string[] | undefined> | undefined;
const pendingNames = new Set<string>();

async function sendPending(): Promise<string[] | undefined> {
  await delay(0);
  const names = [...pendingNames];
  pendingRequest = undefined;
  pendingNames.clear();
  try {
    return await fetchAvailable(names);
  } catch (error) {
    logError(error);
    return undefined;
  }
}

/** The available ones of the given products; nothing if the shop didn't respond. */
export const availableQuery = defineQuery((names: readonly string[]) => ({
  key: [...KEY, ...names],
  fetch: async () => {
    for (const name of names) pendingNames.add(name);
    pendingRequest ??= sendPending();
    const available = await pendingRequest;
    return available && names.filter((name) => available.includes(name));
  },
  access: 'everybody',
  hideLog: true,
  refetchOnMount: ({ state }) => (state.data ? true : 'always'),
}));

/** Loads the colors of a whole page in one request, before its tiles request them. */
export function prefetchColors(products: readonly ListProduct[]): void {
  for (const { swatches } of products) {
    if (swatches?.length) void availableQuery(swatches.map(({ product }) => product)).prefetch();
  }
}

/** Updates a product's availability in the tiles of its other colors, from its page. */
export function updateColors({ available, id, slug }: Pick<PageProduct, 'available' | 'id' | 'slug'>): void {
  const isSameProduct = (name: unknown) => name === id || name === slug;
  queryClient.setQueriesData<string[]>(
    { queryKey: KEY, predicate: ({ queryKey }) => queryKey.some(isSameProduct) },
    (names) => names?.filter((name) => !isSameProduct(name)).concat(available ? [id, slug] : []),
  );
}
