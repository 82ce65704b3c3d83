import { brands } from './brands';
import type { Product } from './catalog';
import { type CollectionConditions, collectionRows } from './data/collections.data';
import { kinds } from './data/kinds.data';
import { getHash } from './hash';
import type { LocalizedText } from './localizedText';
import { allProducts, getType } from './products';
import { canBeBought, spreadStyles } from './spread';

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
 * Returns whether a product may be in a collection. Outfits (type "Look") appear only if the collection names types.
 * Products for drawings or for certain members appear only if the collection names their tag.
 */
const isEligible = (product: Product, conditions: CollectionConditions) =>
  (getType(product) !== 'Look' || conditions.types !== undefined) &&
  product.tags.every((tag) => tag === conditions.tag || !(tag === 'drawing' || tag.startsWith('ll-')));

function selectProducts(conditions: CollectionConditions, candidates = sortedProducts): readonly Product[] {
  const matches = candidates.filter((product) => {
    const type = getType(product);
    const { family, fabric } = kinds[product.shape];
    return (
      (!conditions.brand || conditions.brand === product.brand.key) &&
      (!conditions.tag || product.tags.includes(conditions.tag)) &&
      (!conditions.isSoldOut || product.isSoldOut) &&
      (!conditions.priceBelow || product.price < conditions.priceBelow) &&
      isAllowed(conditions.for, product.audience) &&
      isAllowed(conditions.families, family) &&
      isAllowed(conditions.types, type) &&
      isAllowed(conditions.shapes, product.shape) &&
      isAllowed(conditions.fabrics, fabric) &&
      isAllowed(conditions.colors, product.color) &&
      isEligible(product, conditions) &&
      (type !== 'Gift Bags' || conditions.types !== undefined) &&
      (!conditions.every || getHash(product.handle) % conditions.every === 0)
    );
  });
  if (!conditions.newest) return spreadStyles(matches);
  const byAge = matches.toSorted((a, b) => getAge(a) - getAge(b) || a.number - b.number);
  const newest = new Set(byAge.slice(0, conditions.newest));
  return spreadStyles(matches.filter((product) => newest.has(product)));
}

const shopCollections: Collection[] = collectionRows.map((row, index) => ({
  number: index + 1,
  handle: row.handle,
  title: row.title,
  about: row.about ?? ['', ''],
  products: selectProducts(row.conditions),
  hasNoImages: row.hasNoImages ?? false,
  subcollections: row.subcollections ?? [],
  ...(row.relatedMenu && { relatedMenu: row.relatedMenu }),
}));

/** The brands' collections, one for each. */
const brandCollections: Collection[] = brands.map(({ key, name, handle }, index) => ({
  number: 1001 + index,
  handle,
  title: [name, name],
  about: ['', ''],
  products: selectProducts(
    {},
    sortedProducts.filter(({ brand }) => brand.key === key),
  ),
  subcollections: [],
}));

export const collections: readonly Collection[] = [...shopCollections, ...brandCollections];

const byHandle = new Map(collections.map((collection) => [collection.handle, collection]));

export const findCollection = (handle: string) => byHandle.get(handle);
