import { readResourceId } from '@framework/storefront-api/ids';
import { numbered } from '@/commerce/storefront/numbered';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { request } from '@/commerce/storefront/shop';
import { type HasChanged, watchChanges } from '@/core/changes/watchChanges';
import { logError } from '@/core/logging/console';
import { getQueryData } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { defineQuery } from '@/state/query/defineQuery';
import { fillQuery } from '@/state/query/setQueryData';
import { buildAvailabilityQuery } from '../availability.documents';
import {
  findAvailable,
  getAvailabilityKey,
  getAvailableSubsetKey,
  isAvailabilityStale,
  updateAvailabilityCache,
} from './availabilityCache';
import { findNewerUpdates, type ReceivedProduct, stampRequest } from './productUpdates';
import { findCachedProduct, updateProductCache } from './updateProductCache';

/** Reads whether products can be bought, by handle or id. */

/** Keeps what is known, since `tell` knows which answer is the newest. */
function note(name: string, isAvailable: boolean, hasChanged: HasChanged): void {
  const key = getAvailabilityKey(name);
  fillQuery(key, getQueryData(key) ?? isAvailable, hasChanged);
}

async function fetchAvailability(names: readonly string[]): Promise<void> {
  const { country } = await getRequestContext();
  const ids = names.map((name) => readResourceId(name));
  const handles = names.map((name, index) => (ids[index] ? undefined : name));
  const hasChanged = watchChanges();
  const question = stampRequest();
  const answer = await request(buildAvailabilityQuery(names.length), {
    country,
    ...numbered('id', ids),
    ...numbered('handle', handles),
  });
  const later = findNewerUpdates(question);
  const told: ReceivedProduct[] = [];
  for (const [index, slug] of names.entries()) {
    const { availableForSale: available = false, id = ids[index] } = answer[`p${index}`] ?? {};
    if (id) {
      note(slug, available, hasChanged);
      told.push({ available, id, slug });
      continue;
    }
    // The product may only have another handle by now. So its colour is hidden, but it hasn't sold out.
    const isForSale = later.get(findCachedProduct(slug)?.id ?? slug)?.available ?? false;
    note(slug, isForSale, hasChanged);
    updateAvailabilityCache(slug, isForSale);
  }
  updateProductCache(told, question);
}

/** The running requests, by product. */
const asked = new Map<string, Promise<void>>();
let next: { names: string[]; request: Promise<void> } | undefined;

async function ask(names: readonly string[]): Promise<void> {
  await delay(0);
  next = undefined;
  await fetchAvailability(names).catch(logError);
  for (const name of names) asked.delete(name);
}

/** Reads missing and old answers. Calls at the same moment, such as those of a list's tiles, share a request. */
async function readAvailability(names: readonly string[]): Promise<void> {
  for (const name of new Set(names)) {
    if (asked.has(name) || !isAvailabilityStale(name)) continue;
    if (!next) {
      const together: string[] = [];
      next = { names: together, request: ask(together) };
    }
    next.names.push(name);
    asked.set(name, next.request);
  }
  await Promise.all(names.map((name) => asked.get(name)));
}

/** Reads the other colours of a whole page in one request. The page's own products are known already. */
export async function readColors(products: readonly ListProduct[], hasChanged: HasChanged): Promise<void> {
  for (const { available, slug } of products) note(slug, available, hasChanged);
  await readAvailability(products.flatMap(({ swatches }) => swatches?.map(({ product }) => product) ?? []));
}

/** The products that can be bought, out of those given; nothing if the shop could not say. */
export const availableQuery = defineQuery((names: readonly string[]) => ({
  key: getAvailableSubsetKey(...names),
  fetch: async () => {
    await readAvailability(names);
    return findAvailable(names);
  },
  access: 'everybody',
  hideLog: true,
  initialData: () => findAvailable(names),
  refetchOnMount: ({ state }) => (state.data ? true : 'always'),
}));
