import { readResourceId } from '@framework/storefront-api/ids';
import { hashKey, type Query } from '@tanstack/react-query';
import { numbered } from '@/commerce/storefront/numbered';
import { getRequestContext } from '@/commerce/storefront/requestContext';
import { request } from '@/commerce/storefront/shop';
import { type HasChanged, watchChanges } from '@/core/changes/watchChanges';
import { ONE_HOUR_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { getQueryData, queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';
import type { ListProduct } from '@/records/shop/CorlaProduct';
import { defineQuery } from '@/state/query/defineQuery';
import { fillQuery } from '@/state/query/setQueryData';
import { buildAvailabilityQuery } from '../availability.documents';
import { comparePage } from './productCache';

/** Reads whether products can be bought, by handle or id. Tiles need only this for their other colours. */

const getAvailabilityKey = (name: string) => ['shopify', 'availability', name];

/** The key of the list of those that can be bought, out of some colours. */
const getAvailableSubsetKey = (...names: string[]) => ['shopify', 'available', ...names];

// `find` would compare the key with those of all queries, for each colour of each product.
const findQuery = (name: string): Query | undefined =>
  queryClient.getQueryCache().get(hashKey(getAvailabilityKey(name)));

/** Whether an answer is missing or stale. A stale one is used until the new one is there. */
const isAvailabilityStale = (name: string): boolean => findQuery(name)?.isStaleByTime(ONE_HOUR_IN_MS) ?? true;

const isUnknown = (name: string): boolean => getQueryData(getAvailabilityKey(name)) === undefined;

const findAvailable = (names: readonly string[]): string[] | undefined =>
  names.some(isUnknown) ? undefined : names.filter((name) => getQueryData(getAvailabilityKey(name)));

async function fetchAvailability(names: readonly string[]): Promise<void> {
  const { country } = await getRequestContext();
  const ids = names.map((name) => readResourceId(name));
  const handles = names.map((name, index) => (ids[index] ? undefined : name));
  const hasChanged = watchChanges();
  const answer = await request(buildAvailabilityQuery(names.length), {
    country,
    ...numbered('id', ids),
    ...numbered('handle', handles),
  });
  for (const [index, name] of names.entries()) {
    fillQuery(getAvailabilityKey(name), answer[`p${index}`]?.availableForSale ?? false, hasChanged);
  }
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
  for (const product of products) {
    fillQuery(getAvailabilityKey(product.slug), product.available, hasChanged);
    comparePage(product);
  }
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
