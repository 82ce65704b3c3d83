import { brandRows } from '@/core/enums/brands.data';
import type { Product } from './catalog';
import { type CollectionConditions, collectionRows } from './data/collections.data';
import { kinds } from './data/kinds.data';
import { getHash } from './hash';
import type { LocalizedText } from './localizedText';
import { allProducts, getType } from './products';

export type Collection = {
  number: number;
  handle: string;
  title: LocalizedText;
  about: LocalizedText;
  products: readonly Product[];
  hasNoImages?: boolean;
  relatedMenu?: string;
  subcollections: readonly string[];
};

const canBeBought = ({ isPlaceholder, isSoldOut, tags }: Product) =>
  !isPlaceholder && !isSoldOut && !tags.includes('coming-soon') && !tags.includes('In Store Only');

/** The minimum number of other products between two colors of a style, if there are enough. */
const MIN_DISTANCE = 4;

/** Sorts products so that the colors of a style are not next to each other. */
function spreadStyles(products: readonly Product[]): readonly Product[] {
  const remaining = [...products];
  const sorted: Product[] = [];
  for (let [first] = remaining; first; [first] = remaining) {
    const isForSale = canBeBought(first);
    const recentStyles = sorted.slice(-MIN_DISTANCE).map(({ style }) => style);
    const next = remaining.findIndex(
      (product) => !recentStyles.includes(product.style) && canBeBought(product) === isForSale,
    );
    sorted.push(...remaining.splice(Math.max(next, 0), 1));
  }
  return sorted;
}

/** Returns the product's age in days. */
export const getAge = ({ handle }: Product) => getHash(`${handle}/age`) % 420;

const isAllowed = <T>(allowed: readonly T[] | undefined, value: T) => !allowed || allowed.includes(value);

const SMALL: ReadonlySet<string> = new Set(['accessories', 'headwear', 'bags', 'home']);

const getSortKey = (product: Product) =>
  getHash(`${product.handle}/shelf`) / 2 ** 32 +
  (SMALL.has(kinds[product.shape].family) ? 0.5 : 0) +
  (canBeBought(product) ? 0 : 2);

/** The products in the order of all collections. Those that cannot be bought come last. */
const sortedProducts = allProducts
  .map((product) => ({ product, sortKey: getSortKey(product) }))
  .toSorted((a, b) => a.sortKey - b.sortKey)
  .map(({ product }) => product);

/**
 * Returns whether a product may be in a collection. Outfits and gift bags appear only if the collection names types.
 * Products for drawings or for certain members appear only if the collection names their tag.
 */
const isEligible = (product: Product, conditions: CollectionConditions) =>
  (conditions.types !== undefined || !['Look', 'Gift Bags'].includes(getType(product))) &&
  product.tags.every((tag) => tag === conditions.tag || !(tag === 'drawing' || tag.startsWith('ll-')));

function selectProducts(conditions: CollectionConditions): readonly Product[] {
  const matches = sortedProducts.filter((product) => {
    const { family, fabric } = kinds[product.shape];
    return (
      (!conditions.brand || conditions.brand === product.brand.key) &&
      (!conditions.tag || product.tags.includes(conditions.tag)) &&
      (!conditions.isSoldOut || product.isSoldOut) &&
      (!conditions.priceBelow || product.price < conditions.priceBelow) &&
      isAllowed(conditions.for, product.audience) &&
      isAllowed(conditions.families, family) &&
      isAllowed(conditions.types, getType(product)) &&
      isAllowed(conditions.shapes, product.shape) &&
      isAllowed(conditions.fabrics, fabric) &&
      isAllowed(conditions.colors, product.color) &&
      isEligible(product, conditions) &&
      (!conditions.every || getHash(product.handle) % conditions.every === 0)
    );
  });
  if (!conditions.newest) return spreadStyles(matches);
  const byAge = matches.toSorted((a, b) => getAge(a) - getAge(b) || a.number - b.number);
  const newest = new Set(byAge.slice(0, conditions.newest));
  return spreadStyles(matches.filter((product) => newest.has(product)));
}

const shopCollections = collectionRows.map(
  (row, index): Collection => ({
    ...row,
    number: index + 1,
    about: row.about ?? ['', ''],
    products: selectProducts(row),
    relatedMenu: row.menu && `related-${row.menu}`,
    subcollections: row.subcollections ?? [],
  }),
);

/** The brands' collections, one for each. */
const brandCollections = brandRows.map(
  ({ key, name, handle }, index): Collection => ({
    number: 1001 + index,
    handle,
    title: [name, name],
    about: ['', ''],
    products: selectProducts({ brand: key }),
    subcollections: [],
  }),
);

export const collections: readonly Collection[] = [...shopCollections, ...brandCollections];

const byHandle = new Map(collections.map((collection) => [collection.handle, collection]));

export const findCollection = (handle: string) => byHandle.get(handle);
