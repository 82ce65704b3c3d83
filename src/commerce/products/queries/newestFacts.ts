import type { PageShop } from '@framework/app-builder/loader/pageShop';
import { normalizePrice } from '@framework/storefront-api/prices';
import { notifyManager } from '@tanstack/react-query';
import { isSize, markSelectable } from '@/commerce/products/options';
import { hidePrices, hidesPrice, sumUpPrices } from '@/commerce/products/priceRange';
import { noteMissedChange, recallBag } from '@/commerce/storefront/cart/rememberedBag';
import { PRODUCT_TYPE } from '@/core/enums/products';
import { queryClient } from '@/core/query/queryClient';
import type { Variant } from '@/records/shop/CorlaProduct';
import { tellColor } from './knownColors';
import {
  askShop,
  FACTS,
  type Fresh,
  findLater,
  findNews,
  findOffer,
  isUnsure,
  type Known,
  type News,
  noteNews,
  type Offer,
  type Told,
} from './productNews';

/**
 * Keeps what the app knows of products true: whatever the shop says of one, in a page, a list, a search or the bag, is
 * written into every record that the cache holds. The records keep their age, and lists their order.
 */

const isKnown = (part: object): part is Known =>
  'type' in part && (part.type === PRODUCT_TYPE.REDUCED || part.type === PRODUCT_TYPE.FULL);

const isSamePrice = (one: Variant['price'], other: Variant['price']): boolean =>
  one && other ? one.value.eq(other.value) : one === other;

/** Whether a variant has another price. Prices in different currencies can't be compared. */
const hasNewPrice = (known: Partial<Offer>, { originalPrice, price }: Partial<Offer>): boolean =>
  price !== undefined &&
  price.currencyCode === (known.price ?? price).currencyCode &&
  !(isSamePrice(price, known.price) && isSamePrice(originalPrice, known.originalPrice));

/** A price that a tag hides stays hidden, though the bag tells it. */
function renewVariant(known: Variant, told: Partial<Offer>, isHidden: boolean): Variant {
  const { available = known.available, originalPrice, price } = told;
  const isNewPrice = !isHidden && hasNewPrice(known, told);
  if (available === known.available && !isNewPrice) return known;
  return { ...known, available, ...(isNewPrice && { originalPrice, price }) };
}

/** Works out what follows from the facts of a product's sizes. */
function sumUp<P extends Known>(product: P, variants: Variant[]): P {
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
function renewProduct<P extends Known>(known: P, fresh: Fresh): P {
  const { facts } = fresh;
  const isHidden = hidesPrice('tags' in facts ? facts : known);
  const variants = known.variants?.map((variant) => {
    const told = findOffer(fresh, variant.id);
    return told ? renewVariant(variant, told, isHidden) : variant;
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
const inParts = new WeakMap<object, readonly Known[]>();

function listProducts(part: unknown): readonly Known[] {
  if (typeof part !== 'object' || part === null) return [];
  if (isKnown(part)) return [part];
  const listed = inParts.get(part);
  if (listed) return listed;
  // A part may hold itself.
  inParts.set(part, []);
  const found = Object.values(part).flatMap(listProducts);
  if (found.length) inParts.set(part, found);
  return found;
}

/** Finds a product by its id or handle in whatever the shop has told, such as the list with its tile. */
export function findKnown(name: string): Known | undefined {
  for (const { state } of queryClient.getQueryCache().getAll()) {
    const found = listProducts(state.data).find(({ id, slug }) => id === name || slug === name);
    if (found) return found;
  }
}

const isAbout = <T>(news: News, part: T): part is T & object =>
  listProducts(part).some((product) => findNews(news, product));

/** Gives an answer with the news in it. Parts without news stay the same. */
function renew<T>(part: T, news: News): T {
  if (!isAbout(news, part)) return part;
  if (isKnown(part)) {
    const told = findNews(news, part);
    return told ? renewProduct(part, told) : part;
  }
  const changes = Object.entries(part).flatMap(([name, value]) => {
    const renewed = renew(value, news);
    return renewed === value ? [] : [[name, renewed] as const];
  });
  if (!changes.length) return part;
  return Object.assign(Array.isArray(part) ? [] : {}, part, Object.fromEntries(changes));
}

/** Whether a page or a list has another price or availability for what is in the bag. */
const isNewToBag = (news: News): boolean =>
  (recallBag()?.lines.edges ?? []).some(({ node: { merchandise } }) => {
    const { availableForSale, id, priceV2, product } = merchandise;
    const fresh = news.get(product.id);
    const { available = availableForSale, price } = (fresh && findOffer(fresh, id)) ?? {};
    return available !== availableForSale || hasNewPrice({ price: normalizePrice(priceV2) }, { price });
  });

type Listener = Parameters<PageShop['onNews']>[0];
const listeners = new Set<Listener>();

/** For records outside the query cache: calls back with a function that writes the news into them. */
export function watchNews(listener: Listener): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

/**
 * Takes in what the shop has told, in answer to a question or just now. Whatever it says of products goes through here. The
 * bag is remembered first: if a later page or list has told something else of it, it is read once more.
 */
export function tell(products: readonly Told[], question = askShop()): void {
  if (!products.length) return;
  const later = findLater(question);
  const news = noteNews(products, question, later);
  notifyManager.batch(() => {
    for (const query of queryClient.getQueryCache().getAll()) {
      const data = renew(query.state.data, news);
      if (data !== query.state.data) query.setState({ data });
    }
    for (const { id, slug = id } of products) {
      const available = news.get(id)?.available;
      if (available !== undefined) for (const name of new Set([id, slug])) tellColor(name, available);
    }
  });
  for (const hear of listeners) hear((part) => renew(part, news));
  // Only the shop can tell the bag's totals.
  if ((later.size || products.some(({ type }) => type)) && isNewToBag(news)) noteMissedChange();
}

/** Asks the shop, and tells what it says of products. The answer has what later questions have brought meanwhile. */
export async function hear<T>(
  ask: () => Promise<T>,
  getProducts: (answer: T) => readonly Told[],
): Promise<T> {
  const question = askShop();
  const answer = await ask();
  const current = renew(answer, findLater(question));
  // A request that was sent again may be newer than these news, or older.
  if (current !== answer && isUnsure(question)) return hear(ask, getProducts);
  tell(getProducts(answer), question);
  return current;
}

/** For what is put together from several answers: gives it with all that was told meanwhile. */
export async function withNews<T>(work: Promise<T>): Promise<T> {
  const beginning = { ...askShop(), place: 0 };
  const answer = await work;
  return renew(answer, findLater(beginning));
}
