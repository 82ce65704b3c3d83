import { brands } from './brands';
import type { Product } from './catalog';
import { collectionRows, type Membership } from './data/collections.data';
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
  related?: string;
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
const sortedGoods = allProducts
  .map((product) => ({ product, sortKey: getSortKey(product) }))
  .toSorted((a, b) => a.sortKey - b.sortKey)
  .map(({ product }) => product);

/**
 * Returns whether a product may be in a collection. Looks appear only if the collection names types. Products for
 * drawings or for certain members appear only if the collection names their tag.
 */
const isEligible = (product: Product, membership: Membership) =>
  (getType(product) !== 'Look' || membership.types !== undefined) &&
  product.tags.every((tag) => tag === membership.tag || !(tag === 'drawing' || tag.startsWith('ll-')));

function getMembers(membership: Membership, candidates = sortedGoods): readonly Product[] {
  const members = candidates.filter((product) => {
    const type = getType(product);
    const { family, fabric } = kinds[product.shape];
    return (
      (!membership.brand || membership.brand === product.brand.key) &&
      (!membership.tag || product.tags.includes(membership.tag)) &&
      (!membership.isSoldOut || product.isSoldOut) &&
      (!membership.below || product.price < membership.below) &&
      isAllowed(membership.for, product.audience) &&
      isAllowed(membership.families, family) &&
      isAllowed(membership.types, type) &&
      isAllowed(membership.shapes, product.shape) &&
      isAllowed(membership.fabrics, fabric) &&
      isAllowed(membership.colors, product.color) &&
      isEligible(product, membership) &&
      (type !== 'Gift Bags' || membership.types !== undefined) &&
      (!membership.every || getHash(product.handle) % membership.every === 0)
    );
  });
  if (!membership.newest) return spreadStyles(members);
  const byAge = members.toSorted((a, b) => getAge(a) - getAge(b) || a.number - b.number);
  const newest = new Set(byAge.slice(0, membership.newest));
  return spreadStyles(members.filter((product) => newest.has(product)));
}

const shopCollections: Collection[] = collectionRows.map((row, index) => ({
  number: index + 1,
  handle: row.handle,
  title: row.title,
  about: row.about ?? ['', ''],
  products: getMembers(row.conditions),
  hasNoImages: row.hasNoImages ?? false,
  subcollections: row.subcollections ?? [],
  ...(row.related && { related: row.related }),
}));

/** The brands' collections, one for each. */
const brandCollections: Collection[] = brands.map(({ key, name, handle }, index) => ({
  number: 1001 + index,
  handle,
  title: [name, name],
  about: ['', ''],
  products: getMembers(
    {},
    sortedGoods.filter(({ brand }) => brand.key === key),
  ),
  subcollections: [],
}));

export const collections: readonly Collection[] = [...shopCollections, ...brandCollections];

const byHandle = new Map(collections.map((collection) => [collection.handle, collection]));

export const findCollection = (handle: string) => byHandle.get(handle);
