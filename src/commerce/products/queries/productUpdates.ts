import { countRetries } from '@framework/http/sendWithRetry';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { ListProduct, PageProduct, Variant } from '@/records/shop/CorlaProduct';

/**
 * The news of products, in the order in which the shop was asked: of two answers, the one that was asked for later
 * counts.
 */

export type CachedProduct = ListProduct | PageProduct;
export type VariantUpdate = Pick<Variant, 'available' | 'id' | 'originalPrice' | 'price'>;

/** The facts that only products with a `type` tell. The bag has titles in another form, and no tags. */
export const FACTS = ['available', 'color', 'newTitle', 'productType', 'tags', 'title'] as const;

type Facts = { [Name in (typeof FACTS)[number]]?: CachedProduct[Name] };

export type ReceivedProduct = Facts & {
  id: string;
  slug?: string;
  type?: CachedProduct['type'];
  variants?: readonly VariantUpdate[];
};

/** The news of a product. */
export type ProductUpdate = {
  available?: boolean;
  facts: Facts;
  /** The news of each size, by its id. */
  variants: ReadonlyMap<string, VariantUpdate>;
  /** Whether sizes without an offer can't be bought. */
  isComplete: boolean;
};

export type ProductUpdates = ReadonlyMap<string, ProductUpdate>;

/** Finds the news of a product. A missing one may be known by its handle only. */
export const findUpdate = (
  news: ProductUpdates,
  { id, slug = id }: Pick<ReceivedProduct, 'id' | 'slug'>,
): ProductUpdate | undefined => news.get(id) ?? news.get(slug);

function readFacts(told: ReceivedProduct): Facts {
  if (told.type) {
    return Object.fromEntries(FACTS.filter((name) => name in told).map((name) => [name, told[name]]));
  }
  return told.available === false ? { available: false } : {};
}

/** Only a product's page is read to its last size. */
const toUpdate = (told: ReceivedProduct): ProductUpdate => ({
  available: told.available,
  facts: readFacts(told),
  variants: new Map(told.variants?.map((offer) => [offer.id, offer])),
  isComplete: told.available === false || told.type === PRODUCT_TYPE.FULL,
});

/** The news of a size. */
export const findVariantUpdate = (
  { isComplete, variants }: ProductUpdate,
  id: string,
): Partial<VariantUpdate> | undefined => variants.get(id) ?? (isComplete ? { available: false } : undefined);

function mergeVariantUpdate(older: VariantUpdate, newer: Partial<VariantUpdate> | undefined): VariantUpdate {
  const { available = older.available, originalPrice, price } = newer ?? {};
  return { ...older, available, ...(price && { originalPrice, price }) };
}

/** Joins what was said of a product. What the newer one doesn't tell stays. */
function merge(older: ProductUpdate | undefined, newer: ProductUpdate): ProductUpdate {
  if (!older) return newer;
  const renewed = [...older.variants].map(
    ([id, offer]) => [id, mergeVariantUpdate(offer, findVariantUpdate(newer, id))] as const,
  );
  return {
    available: newer.available ?? older.available,
    facts: { ...older.facts, ...newer.facts, ...(newer.available && { available: true }) },
    variants: new Map([...newer.variants, ...renewed]),
    isComplete: older.isComplete || newer.isComplete,
  };
}

/** Joins news, of which the later ones are newer. */
function mergeAll(news: readonly (readonly [id: string, ProductUpdate])[]): ProductUpdates {
  const joined = new Map<string, ProductUpdate>();
  for (const [id, fresh] of news) joined.set(id, merge(joined.get(id), fresh));
  return joined;
}

/**
 * A moment, with what was told next. Only open questions hold one, so it goes with them. The news are worked out when an older
 * question needs them: hardly any are.
 */
type Moment = { told?: { getNews: () => ProductUpdates; next: Moment; place: number } };

let now: Moment = {};
let count = 0;

/** The place of a question among all others, and what was told since. */
export type RequestStamp = { place: number; retries: number; since: Moment };

/** Notes that the shop is being asked. `tell` takes the question together with its answer. */
export function stampRequest(): RequestStamp {
  count += 1;
  return { place: count, retries: countRetries(), since: now };
}

/** Whether the place of a question is unsure: a request that was sent again is newer than its question. */
export const isOrderUnsure = ({ retries }: RequestStamp): boolean => retries !== countRetries();

/** The news that later questions have brought since this one was asked. */
export function findNewerUpdates(question: RequestStamp): ProductUpdates {
  const found: [string, ProductUpdate][] = [];
  for (let { told } = question.since; told; { told } = told.next) {
    if (told.place > question.place || isOrderUnsure(question)) found.push(...told.getNews());
  }
  return mergeAll(found);
}

/** Gives the news of an answer, and keeps them for older questions: they hold what later ones have brought. */
export function noteUpdates(
  products: readonly ReceivedProduct[],
  question: RequestStamp,
  later: ProductUpdates,
): ProductUpdates {
  const getNews = () =>
    mergeAll([
      ...products.map((told) => [told.id, toUpdate(told)] as const),
      ...products.flatMap((told) => {
        const newer = findUpdate(later, told);
        return newer ? [[told.id, newer] as const] : [];
      }),
    ]);
  const next: Moment = {};
  now.told = { getNews, next, place: question.place };
  now = next;
  return getNews();
}
