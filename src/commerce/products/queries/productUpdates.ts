import { countRetries } from '@framework/http/sendWithRetry';
import { PRODUCT_TYPE } from '@/core/enums/products';
import type { ListProduct, PageProduct, Variant } from '@/records/shop/CorlaProduct';

/** Updates of products, taken from the shop's answers. Of two answers, the one that was requested later counts. */

export type CachedProduct = ListProduct | PageProduct;
export type VariantUpdate = Pick<Variant, 'available' | 'id' | 'originalPrice' | 'price'>;

/** The facts that are taken only from products with a `type`. The bag has titles in another form, and no tags. */
export const FACTS = ['available', 'color', 'newTitle', 'productType', 'tags', 'title'] as const;

type Facts = { [Name in (typeof FACTS)[number]]?: CachedProduct[Name] };

/** A product in an answer of the shop: whole in pages and lists, and in parts elsewhere. */
export type ReceivedProduct = Facts & {
  id: string;
  slug?: string;
  type?: CachedProduct['type'];
  variants?: readonly VariantUpdate[];
};

/** The changes to be written into each record of a product. */
export type ProductUpdate = {
  available?: boolean;
  facts: Facts;
  /** The sizes by their ids. */
  variants: ReadonlyMap<string, VariantUpdate>;
  /** Whether sizes that are not among the `variants` can't be bought. */
  isComplete: boolean;
};

/** The updates by the products' ids. */
export type ProductUpdates = ReadonlyMap<string, ProductUpdate>;

/** Finds the update of a product. Of one that the shop doesn't find, the handle may stand in place of the id. */
export const findUpdate = (
  updates: ProductUpdates,
  { id, slug = id }: Pick<ReceivedProduct, 'id' | 'slug'>,
): ProductUpdate | undefined => updates.get(id) ?? updates.get(slug);

function readFacts(product: ReceivedProduct): Facts {
  if (product.type) {
    return Object.fromEntries(FACTS.filter((name) => name in product).map((name) => [name, product[name]]));
  }
  return product.available === false ? { available: false } : {};
}

/** Only the answer for a product's page is sure to have all its sizes. */
const toUpdate = (product: ReceivedProduct): ProductUpdate => ({
  available: product.available,
  facts: readFacts(product),
  variants: new Map(product.variants?.map((variant) => [variant.id, variant])),
  isComplete: product.available === false || product.type === PRODUCT_TYPE.FULL,
});

/** Finds the update of a size. */
export const findVariantUpdate = (
  { isComplete, variants }: ProductUpdate,
  id: string,
): Partial<VariantUpdate> | undefined => variants.get(id) ?? (isComplete ? { available: false } : undefined);

function mergeVariantUpdate(older: VariantUpdate, newer: Partial<VariantUpdate> | undefined): VariantUpdate {
  const { available = older.available, originalPrice, price } = newer ?? {};
  return { ...older, available, ...(price && { originalPrice, price }) };
}

/** Merges two updates of a product. What the newer one doesn't name stays. */
function merge(older: ProductUpdate | undefined, newer: ProductUpdate): ProductUpdate {
  if (!older) return newer;
  const merged = [...older.variants].map(
    ([id, variant]) => [id, mergeVariantUpdate(variant, findVariantUpdate(newer, id))] as const,
  );
  return {
    available: newer.available ?? older.available,
    facts: { ...older.facts, ...newer.facts, ...(newer.available && { available: true }) },
    variants: new Map([...newer.variants, ...merged]),
    isComplete: older.isComplete || newer.isComplete,
  };
}

/** Merges updates, given from the oldest to the newest. */
function mergeAll(updates: readonly (readonly [id: string, ProductUpdate])[]): ProductUpdates {
  const merged = new Map<string, ProductUpdate>();
  for (const [id, update] of updates) merged.set(id, merge(merged.get(id), update));
  return merged;
}

/**
 * A position in the log of updates. Each request remembers the log's end at the time when it was sent. When its answer
 * comes, the newer updates that were logged from there on are applied to it.
 *
 * The log is a linked list, so entries that no running request can reach are freed.
 */
type LogPosition = { entry?: LogEntry };

/** The updates of one answer. They are worked out only when a late answer needs them, which is rare. */
type LogEntry = { getUpdates: () => ProductUpdates; next: LogPosition; sequence: number };

let logEnd: LogPosition = {};
let count = 0;

/** When a request was sent: its number in the sequence of all requests, and its position in the log of updates. */
export type RequestStamp = { logPosition: LogPosition; retries: number; sequence: number };

/** Stamps a request to the shop, right before it is sent. `updateProductCache` takes the stamp with the answer. */
export function stampRequest(): RequestStamp {
  count += 1;
  return { sequence: count, retries: countRetries(), logPosition: logEnd };
}

/** Whether the order of requests is unsure: since this stamp, one was retried, and thus sent later than its stamp says. */
export const isOrderUnsure = ({ retries }: RequestStamp): boolean => retries !== countRetries();

/** Finds the updates that have come since a request was sent, from requests that were sent later. */
export function findNewerUpdates(stamp: RequestStamp): ProductUpdates {
  const found: [string, ProductUpdate][] = [];
  for (let { entry } = stamp.logPosition; entry; { entry } = entry.next) {
    if (entry.sequence > stamp.sequence || isOrderUnsure(stamp)) found.push(...entry.getUpdates());
  }
  return mergeAll(found);
}

/**
 * Gives the updates in an answer, merged with the `newer` ones that have come before it, and logs them for the answers that
 * are still to come.
 */
export function noteUpdates(
  products: readonly ReceivedProduct[],
  { sequence }: RequestStamp,
  newer: ProductUpdates,
): ProductUpdates {
  const getUpdates = () =>
    mergeAll([
      ...products.map((product) => [product.id, toUpdate(product)] as const),
      ...products.flatMap((product) => {
        const update = findUpdate(newer, product);
        return update ? [[product.id, update] as const] : [];
      }),
    ]);
  const next: LogPosition = {};
  logEnd.entry = { getUpdates, next, sequence };
  logEnd = next;
  return getUpdates();
}
