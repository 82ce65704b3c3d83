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

/**
 * Caches an answer, which is fresh from now on. If there is a value already, it stays: only `updateProductCache` changes it,
 * since it knows which answer is the newest.
 */
function cacheAnswer(name: string, isAvailable: boolean, hasChanged: HasChanged): void {
  const key = getAvailabilityKey(name);
  fillQuery(key, getQueryData(key) ?? isAvailable, hasChanged);
}

async function fetchAvailability(names: readonly string[]): Promise<void> {
  const { country } = await getRequestContext();
  const ids = names.map((name) => readResourceId(name));
  const handles = names.map((name, index) => (ids[index] ? undefined : name));
  const hasChanged = watchChanges();
  const stamp = stampRequest();
  const answer = await request(buildAvailabilityQuery(names.length), {
    country,
    ...numbered('id', ids),
    ...numbered('handle', handles),
  });
  const newer = findNewerUpdates(stamp);
  const received: ReceivedProduct[] = [];
  for (const [index, slug] of names.entries()) {
    const { availableForSale: available = false, id = ids[index] } = answer[`p${index}`] ?? {};
    if (id) {
      cacheAnswer(slug, available, hasChanged);
      received.push({ available, id, slug });
      continue;
    }
    // The product may only have another handle by now. So its colour is hidden, but it hasn't sold out.
    const isForSale = newer.get(findCachedProduct(slug)?.id ?? slug)?.available ?? false;
    cacheAnswer(slug, isForSale, hasChanged);
    updateAvailabilityCache(slug, isForSale);
  }
  updateProductCache(received, stamp);
}

/** The running requests, by product. */
const running = new Map<string, Promise<void>>();
/** The request that goes out at the end of this moment. */
let next: { names: string[]; request: Promise<void> } | undefined;

async function sendNext(names: readonly string[]): Promise<void> {
  await delay(0);
  next = undefined;
  await fetchAvailability(names).catch(logError);
  for (const name of names) running.delete(name);
}

/** Reads what is missing or stale. Calls at the same moment, such as those of a list's tiles, share a request. */
async function readAvailability(names: readonly string[]): Promise<void> {
  for (const name of new Set(names)) {
    if (running.has(name) || !isAvailabilityStale(name)) continue;
    if (!next) {
      const together: string[] = [];
      next = { names: together, request: sendNext(together) };
    }
    next.names.push(name);
    running.set(name, next.request);
  }
  await Promise.all(names.map((name) => running.get(name)));
}

/** Reads the other colours of a whole page in one request. Its own products say themselves whether they can be bought. */
export async function readColors(products: readonly ListProduct[], hasChanged: HasChanged): Promise<void> {
  for (const { available, slug } of products) cacheAnswer(slug, available, hasChanged);
  await readAvailability(products.flatMap(({ swatches }) => swatches?.map(({ product }) => product) ?? []));
}

/** The products that can be bought, out of those given; nothing if the shop gave no answer. */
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
