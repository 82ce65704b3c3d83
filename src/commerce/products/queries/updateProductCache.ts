import type { PageShop } from '@framework/app-builder/loader/pageShop';
import { normalizePrice } from '@framework/storefront-api/prices';
import { notifyManager } from '@tanstack/react-query';
import { isSize, markSelectable } from '@/commerce/products/options';
import { hidePrices, hidesPrice, sumUpPrices } from '@/commerce/products/priceRange';
import { getCachedBag, invalidateAndCatchUp } from '@/commerce/storefront/cart/bagCache';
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
 * Keeps what the app knows of products true: whatever the shop says of one, in a page, a list, a search or the bag, is
 * written into every record that the cache holds. The records keep their age, and lists their order.
 */

const isProduct = (part: object): part is CachedProduct =>
  'type' in part && (part.type === PRODUCT_TYPE.REDUCED || part.type === PRODUCT_TYPE.FULL);

const isSamePrice = (one: Variant['price'], other: Variant['price']): boolean =>
  one && other ? one.value.eq(other.value) : one === other;

/** Whether a variant has another price. Prices in different currencies can't be compared. */
const hasNewPrice = (
  known: Partial<VariantUpdate>,
  { originalPrice, price }: Partial<VariantUpdate>,
): boolean =>
  price !== undefined &&
  price.currencyCode === (known.price ?? price).currencyCode &&
  !(isSamePrice(price, known.price) && isSamePrice(originalPrice, known.originalPrice));

/** A price that a tag hides stays hidden, though the bag tells it. */
function updateVariant(known: Variant, told: Partial<VariantUpdate>, isHidden: boolean): Variant {
  const { available = known.available, originalPrice, price } = told;
  const isNewPrice = !isHidden && hasNewPrice(known, told);
  if (available === known.available && !isNewPrice) return known;
  return { ...known, available, ...(isNewPrice && { originalPrice, price }) };
}

/** Works out what follows from the facts of a product's sizes. */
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

/** Whether a fact has changed. Lists and pages tell it in another way if a product has no tags. */
const isNewFact = (known: unknown, told: unknown): boolean =>
  known !== told && String(known ?? '') !== String(told ?? '');

/** Gives the same record if there is no news, so that nothing is drawn again. */
function updateProduct<P extends CachedProduct>(known: P, fresh: ProductUpdate): P {
  const { facts } = fresh;
  const isHidden = hidesPrice('tags' in facts ? facts : known);
  const variants = known.variants?.map((variant) => {
    const told = findVariantUpdate(fresh, variant.id);
    return told ? updateVariant(variant, told, isHidden) : variant;
  });
  const hasNews =
    variants?.some((variant, place) => variant !== known.variants?.[place]) ||
    FACTS.some((name) => name in facts && isNewFact(known[name], facts[name]));
  if (!hasNews) return known;
  const available = variants?.some((variant) => variant.available) ?? known.available;
  const renewed = { ...known, available, ...facts };
  return hidePrices(variants ? sumUp(renewed, variants) : renewed);
}

/** The products in each part of an answer. They are looked for once, since the shop tells something all the time. */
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

/** Finds a product by its id or handle in whatever the shop has told, such as the list with its tile. */
export function findCachedProduct(name: string): CachedProduct | undefined {
  for (const { state } of queryClient.getQueryCache().getAll()) {
    const found = listProducts(state.data).find(({ id, slug }) => id === name || slug === name);
    if (found) return found;
  }
}

const isAbout = <T>(news: ProductUpdates, part: T): part is T & object =>
  listProducts(part).some((product) => findUpdate(news, product));

/** Gives an answer with the news in it. Parts without news stay the same. */
function applyUpdates<T>(part: T, news: ProductUpdates): T {
  if (!isAbout(news, part)) return part;
  if (isProduct(part)) {
    const told = findUpdate(news, part);
    return told ? updateProduct(part, told) : part;
  }
  const changes = Object.entries(part).flatMap(([name, value]) => {
    const renewed = applyUpdates(value, news);
    return renewed === value ? [] : [[name, renewed] as const];
  });
  if (!changes.length) return part;
  return Object.assign(Array.isArray(part) ? [] : {}, part, Object.fromEntries(changes));
}

/** Whether a page or a list has another price or availability for what is in the bag. */
const affectsBag = (news: ProductUpdates): boolean =>
  (getCachedBag()?.lines.edges ?? []).some(({ node: { merchandise } }) => {
    const { availableForSale, id, priceV2, product } = merchandise;
    const fresh = news.get(product.id);
    const { available = availableForSale, price } = (fresh && findVariantUpdate(fresh, id)) ?? {};
    return available !== availableForSale || hasNewPrice({ price: normalizePrice(priceV2) }, { price });
  });

type Listener = Parameters<PageShop['onProductUpdates']>[0];
const listeners = new Set<Listener>();

/** For records outside the query cache: calls back with a function that writes the news into them. */
export function watchProductUpdates(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Takes in what the shop has told, in answer to a question or just now. Whatever it says of products goes through here. The
 * bag is remembered first: if a later page or list has told something else of it, it is read once more.
 */
export function updateProductCache(products: readonly ReceivedProduct[], question = stampRequest()): void {
  if (!products.length) return;
  const later = findNewerUpdates(question);
  const news = noteUpdates(products, question, later);
  notifyManager.batch(() => {
    for (const query of queryClient.getQueryCache().getAll()) {
      const data = applyUpdates(query.state.data, news);
      if (data !== query.state.data) query.setState({ data });
    }
    for (const { id, slug = id } of products) {
      const available = news.get(id)?.available;
      if (available !== undefined)
        for (const name of new Set([id, slug])) updateAvailabilityCache(name, available);
    }
  });
  for (const hear of listeners) hear((part) => applyUpdates(part, news));
  // Only the shop can tell the bag's totals.
  if ((later.size || products.some(({ type }) => type)) && affectsBag(news)) invalidateAndCatchUp();
}

/** Asks the shop, and tells what it says of products. The answer has what later questions have brought meanwhile. */
export async function fetchAndUpdateCache<T>(
  ask: () => Promise<T>,
  getProducts: (answer: T) => readonly ReceivedProduct[],
): Promise<T> {
  const question = stampRequest();
  const answer = await ask();
  const current = applyUpdates(answer, findNewerUpdates(question));
  // A request that was sent again may be newer than these news, or older.
  if (current !== answer && isOrderUnsure(question)) return fetchAndUpdateCache(ask, getProducts);
  updateProductCache(getProducts(answer), question);
  return current;
}

/** For what is put together from several answers: gives it with all that was told meanwhile. */
export async function withUpdates<T>(work: Promise<T>): Promise<T> {
  const beginning = { ...stampRequest(), place: 0 };
  const answer = await work;
  return applyUpdates(answer, findNewerUpdates(beginning));
}
