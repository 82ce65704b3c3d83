import type { PageShop } from '@framework/app-builder/loader/pageShop';
import { normalizePrice } from '@framework/storefront-api/prices';
import { notifyManager } from '@tanstack/react-query';
import { isSize, markSelectable } from '@/commerce/products/options';
import { hidePrices, hidesPrice, sumUpPrices } from '@/commerce/products/priceRange';
import { getTrustedBag, invalidateAndCatchUp } from '@/commerce/storefront/cart/bagCache';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { queryClient } from '@/core/query/queryClient';
import type { Variant } from '@/records/shop/CorlaProduct';
import { updateAvailabilityCache } from './availabilityCache';
import {
  type CachedProduct,
  FACTS,
  findNewerUpdates,
  findUpdate,
  findVariantUpdate,
  isOrderUnsure,
  noteUpdates,
  type ProductUpdate,
  type ProductUpdates,
  type ReceivedProduct,
  stampRequest,
  type VariantUpdate,
} from './productUpdates';

/**
 * Keeps the cached products up to date: whatever the shop says of one, in a page, a list, a search or the bag, is written
 * into every record of it that the query cache holds. The records keep their age, and lists their order.
 */

const isProduct = (part: object): part is CachedProduct =>
  'type' in part && (part.type === PRODUCT_TYPE.REDUCED || part.type === PRODUCT_TYPE.FULL);

const isSamePrice = (one: Variant['price'], other: Variant['price']): boolean =>
  one && other ? one.value.eq(other.value) : one === other;

/** Whether a variant has another price. Prices in different currencies can't be compared. */
const hasNewPrice = (
  cached: Partial<VariantUpdate>,
  { originalPrice, price }: Partial<VariantUpdate>,
): boolean =>
  price !== undefined &&
  price.currencyCode === (cached.price ?? price).currencyCode &&
  !(isSamePrice(price, cached.price) && isSamePrice(originalPrice, cached.originalPrice));

/** Updates a size. A price that one of the product's tags hides stays hidden, though the bag's answer has it. */
function updateVariant(cached: Variant, update: Partial<VariantUpdate>, isHidden: boolean): Variant {
  const { available = cached.available, originalPrice, price } = update;
  const isNewPrice = !isHidden && hasNewPrice(cached, update);
  if (available === cached.available && !isNewPrice) return cached;
  return { ...cached, available, ...(isNewPrice && { originalPrice, price }) };
}

/** Works out what a product's record says of all its sizes together, such as the range of prices. */
function sumUp<P extends CachedProduct>(product: P, variants: Variant[]): P {
  const prices = sumUpPrices(variants);
  const options = markSelectable(product.options, variants);
  return {
    ...product,
    ...prices,
    ...(prices && product.type === PRODUCT_TYPE.FULL && { price: prices.minPrice }),
    ...(product.availableSizes && {
      availableSizes: options.find(isSize)?.values.filter(({ isSelectable }) => isSelectable),
    }),
    options,
    variants,
  };
}

/** Whether a fact has changed. Of a product without tags, some answers have an empty list and others nothing. */
const isNewFact = (cached: unknown, received: unknown): boolean =>
  cached !== received && String(cached ?? '') !== String(received ?? '');

/** Gives the same record if nothing in it changes, so that nothing is drawn again. */
function updateProduct<P extends CachedProduct>(cached: P, update: ProductUpdate): P {
  const { facts } = update;
  const isHidden = hidesPrice('tags' in facts ? facts : cached);
  const variants = cached.variants?.map((variant) => {
    const variantUpdate = findVariantUpdate(update, variant.id);
    return variantUpdate ? updateVariant(variant, variantUpdate, isHidden) : variant;
  });
  const hasChanged =
    variants?.some((variant, index) => variant !== cached.variants?.[index]) ||
    FACTS.some((name) => name in facts && isNewFact(cached[name], facts[name]));
  if (!hasChanged) return cached;
  const available = variants?.some((variant) => variant.available) ?? cached.available;
  const updated = { ...cached, available, ...facts };
  return hidePrices(variants ? sumUp(updated, variants) : updated);
}

/** The products in each part of a cached answer. They are looked for once, since updates come all the time. */
const inParts = new WeakMap<object, readonly CachedProduct[]>();

function listProducts(part: unknown): readonly CachedProduct[] {
  if (typeof part !== 'object' || part === null) return [];
  if (isProduct(part)) return [part];
  const listed = inParts.get(part);
  if (listed) return listed;
  // A part may hold itself.
  inParts.set(part, []);
  const found = Object.values(part).flatMap(listProducts);
  if (found.length) inParts.set(part, found);
  return found;
}

/** Finds a product by its id or handle in any cached answer, such as the list with its tile. */
export function findCachedProduct(name: string): CachedProduct | undefined {
  for (const { state } of queryClient.getQueryCache().getAll()) {
    const found = listProducts(state.data).find(({ id, slug }) => id === name || slug === name);
    if (found) return found;
  }
}

const isAffected = <T>(part: T, updates: ProductUpdates): part is T & object =>
  listProducts(part).some((product) => findUpdate(updates, product));

/** Gives an answer with its products updated. Parts in which nothing changes stay the same objects. */
function applyUpdates<T>(part: T, updates: ProductUpdates): T {
  if (!isAffected(part, updates)) return part;
  if (isProduct(part)) {
    const update = findUpdate(updates, part);
    return update ? updateProduct(part, update) : part;
  }
  const changes = Object.entries(part).flatMap(([name, value]) => {
    const updated = applyUpdates(value, updates);
    return updated === value ? [] : [[name, updated] as const];
  });
  if (!changes.length) return part;
  return Object.assign(Array.isArray(part) ? [] : {}, part, Object.fromEntries(changes));
}

/** Whether something in the bag has another price or availability now. */
const affectsBag = (updates: ProductUpdates): boolean =>
  (getTrustedBag()?.lines.edges ?? []).some(({ node: { merchandise } }) => {
    const { availableForSale, id, priceV2, product } = merchandise;
    const update = updates.get(product.id);
    const { available = availableForSale, price } = (update && findVariantUpdate(update, id)) ?? {};
    return available !== availableForSale || hasNewPrice({ price: normalizePrice(priceV2) }, { price });
  });

type Listener = Parameters<PageShop['onProductUpdates']>[0];
const listeners = new Set<Listener>();

/** For records outside the query cache: calls back with a function that updates the products in them. */
export function watchProductUpdates(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Writes what the shop says of products into all their records. Every answer with products goes through here, with the stamp
 * of its request; without one, it counts as requested just now. An answer of the bag is cached before it comes here: if
 * a page or a list that was requested later says something else of what is in the bag, the bag is read once more.
 */
export function updateProductCache(products: readonly ReceivedProduct[], stamp = stampRequest()): void {
  if (!products.length) return;
  const newer = findNewerUpdates(stamp);
  const updates = noteUpdates(products, stamp, newer);
  notifyManager.batch(() => {
    for (const query of queryClient.getQueryCache().getAll()) {
      const data = applyUpdates(query.state.data, updates);
      if (data !== query.state.data) query.setState({ data });
    }
    for (const { id, slug = id } of products) {
      const available = updates.get(id)?.available;
      if (available !== undefined)
        for (const name of new Set([id, slug])) updateAvailabilityCache(name, available);
    }
  });
  for (const notify of listeners) notify((part) => applyUpdates(part, updates));
  // Only the shop knows the bag's totals. The bag's own answers, in which products have no type, don't cause this alone.
  if ((newer.size || products.some(({ type }) => type)) && affectsBag(updates)) invalidateAndCatchUp();
}

/**
 * Sends a request to the shop, and updates the cache with the products in its answer. A late answer gets the updates that
 * later requests have brought meanwhile.
 */
export async function fetchAndUpdateCache<T>(
  fetch: () => Promise<T>,
  getProducts: (answer: T) => readonly ReceivedProduct[],
): Promise<T> {
  const stamp = stampRequest();
  const answer = await fetch();
  const current = applyUpdates(answer, findNewerUpdates(stamp));
  // If a request was retried meanwhile, nobody knows whether the answer or the updates are newer.
  if (current !== answer && isOrderUnsure(stamp)) return fetchAndUpdateCache(fetch, getProducts);
  updateProductCache(getProducts(answer), stamp);
  return current;
}

/** For what is put together from several answers and the cache: gives it with all updates that have come meanwhile. */
export async function withUpdates<T>(work: Promise<T>): Promise<T> {
  // With the lowest number, updates from earlier requests count too: the products from the cache may lack them.
  const beginning = { ...stampRequest(), sequence: 0 };
  const answer = await work;
  return applyUpdates(answer, findNewerUpdates(beginning));
}
