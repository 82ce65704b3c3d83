import { countRepeats } from '@framework/http/sendAgain';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { ListProduct, PageProduct, Variant } from '@/records/shop/CorlaProduct';

/**
 * The news of products, in the order in which the shop was asked: of two answers, the one that was asked for later
 * counts.
 */

export type Known = ListProduct | PageProduct;
export type Offer = Pick<Variant, 'available' | 'id' | 'originalPrice' | 'price'>;

/** The facts that only products with a `type` tell. The bag has titles in another form, and no tags. */
export const FACTS = ['available', 'color', 'newTitle', 'productType', 'tags', 'title'] as const;

type Facts = { [Name in (typeof FACTS)[number]]?: Known[Name] };

export type Told = Facts & {
  id: string;
  slug?: string;
  type?: Known['type'];
  variants?: readonly Offer[];
};

/** The news of a product. */
export type Fresh = {
  available?: boolean;
  facts: Facts;
  /** The news of each size, by its id. */
  offers: ReadonlyMap<string, Offer>;
  /** Whether sizes without an offer can't be bought. */
  isWhole: boolean;
};

export type News = ReadonlyMap<string, Fresh>;

/** Finds the news of a product. A missing one may be known by its handle only. */
export const findNews = (news: News, { id, slug = id }: Pick<Told, 'id' | 'slug'>): Fresh | undefined =>
  news.get(id) ?? news.get(slug);

function readFacts(told: Told): Facts {
  if (told.type) {
    return Object.fromEntries(FACTS.filter((name) => name in told).map((name) => [name, told[name]]));
  }
  return told.available === false ? { available: false } : {};
}

/** Only a product's page is read to its last size. */
const toFresh = (told: Told): Fresh => ({
  available: told.available,
  facts: readFacts(told),
  offers: new Map(told.variants?.map((offer) => [offer.id, offer])),
  isWhole: told.available === false || told.type === PRODUCT_TYPE.FULL,
});

/** The news of a size. */
export const findOffer = ({ isWhole, offers }: Fresh, id: string): Partial<Offer> | undefined =>
  offers.get(id) ?? (isWhole ? { available: false } : undefined);

function renewOffer(older: Offer, newer: Partial<Offer> | undefined): Offer {
  const { available = older.available, originalPrice, price } = newer ?? {};
  return { ...older, available, ...(price && { originalPrice, price }) };
}

/** Joins what was said of a product. What the newer one doesn't tell stays. */
function join(older: Fresh | undefined, newer: Fresh): Fresh {
  if (!older) return newer;
  const renewed = [...older.offers].map(
    ([id, offer]) => [id, renewOffer(offer, findOffer(newer, id))] as const,
  );
  return {
    available: newer.available ?? older.available,
    facts: { ...older.facts, ...newer.facts, ...(newer.available && { available: true }) },
    offers: new Map([...newer.offers, ...renewed]),
    isWhole: older.isWhole || newer.isWhole,
  };
}

/** Joins news, of which the later ones are newer. */
function joinAll(news: readonly (readonly [id: string, Fresh])[]): News {
  const joined = new Map<string, Fresh>();
  for (const [id, fresh] of news) joined.set(id, join(joined.get(id), fresh));
  return joined;
}

/**
 * A moment, with what was told next. Only open questions hold one, so it goes with them. The news are worked out when an older
 * question needs them: hardly any are.
 */
type Moment = { told?: { getNews: () => News; next: Moment; place: number } };

let now: Moment = {};
let count = 0;

/** The place of a question among all others, and what was told since. */
export type Question = { place: number; repeats: number; since: Moment };

/** Notes that the shop is being asked. `tell` takes the question together with its answer. */
export function askShop(): Question {
  count += 1;
  return { place: count, repeats: countRepeats(), since: now };
}

/** Whether the place of a question is unsure: a request that was sent again is newer than its question. */
export const isUnsure = ({ repeats }: Question): boolean => repeats !== countRepeats();

/** The news that later questions have brought since this one was asked. */
export function findLater(question: Question): News {
  const found: [string, Fresh][] = [];
  for (let { told } = question.since; told; { told } = told.next) {
    if (told.place > question.place || isUnsure(question)) found.push(...told.getNews());
  }
  return joinAll(found);
}

/** Gives the news of an answer, and keeps them for older questions: they hold what later ones have brought. */
export function noteNews(products: readonly Told[], question: Question, later: News): News {
  const getNews = () =>
    joinAll([
      ...products.map((told) => [told.id, toFresh(told)] as const),
      ...products.flatMap((told) => {
        const newer = findNews(later, told);
        return newer ? [[told.id, newer] as const] : [];
      }),
    ]);
  const next: Moment = {};
  now.told = { getNews, next, place: question.place };
  now = next;
  return getNews();
}
