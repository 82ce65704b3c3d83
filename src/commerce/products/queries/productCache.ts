import type { Query } from '@tanstack/react-query';
import type { HasChanged } from '@/core/changes/watchChanges';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { queryClient } from '@/core/query/queryClient';
import { getAge } from '@/core/utilities/timing';
import type { CorlaProduct, ListProduct, PageProduct, Variant } from '@/records/shop/CorlaProduct';
import { invalidateQueries, outdateQueries, refreshShown } from '@/state/query/invalidateQueries';
import { fillQuery } from '@/state/query/setQueryData';

/**
 * The cache keys of products, with ids in decoded form. A complete product is stored under its id, its handle, and the
 * name by which it was asked for.
 */

/** Without an id, the key stands for all complete products. */
export const getProductKey = (...id: [id?: string]) => ['shopify', 'product', ...id] as const;

/** The key of a product with the details that lists have. */
export const getReducedProductKey = (id: string) => ['shopify', 'product-reduced', id] as const;

export const getProductsKey = (ids: readonly string[]) => ['shopify', 'products', ...ids] as const;

export function cacheProduct(product: PageProduct, hasChanged: HasChanged): void {
  outdateLists([product]);
  for (const id of [product.id, product.slug].filter(Boolean)) {
    fillQuery(getProductKey(id), product, hasChanged);
  }
}

/**
 * Stores products of lists under keys of their own, since they have fewer details. A product's page shows them until
 * the complete product is there.
 */
export function cacheReducedProducts(products: readonly ListProduct[], hasChanged: HasChanged): void {
  for (const product of products) {
    for (const id of [product.id, product.slug].filter(Boolean)) {
      fillQuery(getReducedProductKey(id), product, hasChanged);
    }
  }
}

/** Lets a product's page begin with the facts of its tile. The tile may be old, so what is known already stays. */
export const cacheTile = (product: ListProduct): void =>
  cacheReducedProducts([product], (key) => queryClient.getQueryData(key) !== undefined);

type Offer = Pick<Variant, 'available' | 'id' | 'price'>;
type Told = { id: string; variants?: readonly Offer[] };

/** Whether a variant has another price or availability. Prices in different currencies can't be compared. */
function hasNewOffer(known: Offer, told: Offer | undefined): boolean {
  if (!told) return false;
  if (told.available !== undefined && told.available !== known.available) return true;
  const [before, now] = [known.price, told.price];
  return Boolean(before && now && before.currencyCode === now.currencyCode && !before.value.eq(now.value));
}

const collectOffers = (told: readonly Told[]) =>
  new Map(told.flatMap(({ variants = [] }) => variants.map((offer) => [offer.id, offer])));

/**
 * Compares the products in the cache with what the shop has just told of their variants, in a list or in the bag. Those
 * that are out of date are read anew; until then, a page that opens shows the facts from its tile.
 */
export function outdateProducts(told: readonly Told[]): void {
  const offers = collectOffers(told);
  const outdated = queryClient
    .getQueriesData<PageProduct | null>({ queryKey: getProductKey() })
    .filter(([, product]) => product?.variants.some((known) => hasNewOffer(known, offers.get(known.id))))
    .map(([queryKey]) => queryKey);
  const isUnused = (query: Query) => !query.getObserversCount() && isIdle(query);
  for (const queryKey of outdated) {
    queryClient.removeQueries({ queryKey, exact: true, predicate: isUnused });
  }
  void invalidateQueries(...outdated);
  outdateLists(told);
}

const isIdle = ({ state }: Query): boolean => state.fetchStatus === 'idle';

const holds = (ids: readonly string[], { state }: Query): boolean => {
  const text = JSON.stringify(state.data ?? null);
  return ids.some((id) => text.includes(`"${id}"`));
};

/**
 * Has the lists read anew that offer a product otherwise than the shop does now. Those of the last minute wait until the
 * shopper returns to them: the shop may give two different answers for a while.
 */
function outdateLists(told: readonly Told[]): void {
  const offers = collectOffers(told);
  const outdated = told
    .flatMap(({ id }) => queryClient.getQueryData<ListProduct>(getReducedProductKey(id)) ?? [])
    .filter(({ variants }) => variants?.some((known) => hasNewOffer(known, offers.get(known.id))));
  if (!outdated.length) return;
  for (const id of outdated.flatMap((product) => [product.id, product.slug])) {
    queryClient.removeQueries({ queryKey: getReducedProductKey(id), exact: true });
  }
  const ids = outdated.map(({ id }) => id);
  const isOutdated = (query: Query) =>
    !['product', 'product-reduced'].includes(String(query.queryKey[1])) && isIdle(query) && holds(ids, query);
  const lists = queryClient.getQueryCache().findAll({ queryKey: ['shopify'], predicate: isOutdated });
  const older = lists.filter(({ state }) => getAge(state.dataUpdatedAt) > ONE_MINUTE_IN_MS);
  outdateQueries(...lists.map(({ queryKey }) => queryKey));
  void refreshShown(...older.map(({ queryKey }) => queryKey));
}

/** Reads all lists that hold a product again, since the shop has just refused to sell it. */
export function refreshProduct({ id }: Pick<CorlaProduct, 'id'>): Promise<void> {
  const holdsIt = (query: Query): boolean => holds([id], query);
  const keys = queryClient
    .getQueryCache()
    .findAll({ predicate: holdsIt })
    .map(({ queryKey }) => queryKey);
  // Other queries would still take the answers that no screen shows.
  queryClient.removeQueries({ predicate: (query) => !query.getObserversCount() && holdsIt(query) });
  return invalidateQueries(...keys);
}
