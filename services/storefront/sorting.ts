/*
 * Orders a list of products by a sort key of the storefront API. The key becomes a function that
 * ranks one product. The list is then sorted by rank from low to high, and turned round on
 * request.
 */
import type { Product } from '@services/seed/catalog';
import { getAge } from '@services/seed/collections';
import { getTitle } from '@services/seed/descriptions';
import { getHash } from '@services/seed/hash';
import { getType } from '@services/seed/products';
import type {
  ProductCollectionSortKeys,
  ProductSortKeys,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { RequestContext } from './context';

type Localized = Pick<RequestContext, 'language'>;

type SortKey = ProductCollectionSortKeys | ProductSortKeys;

/** Returns the value by which products are sorted. Without one, they keep their order in the collection. */
function getRank({ language }: Localized, key: SortKey): ((product: Product) => number | string) | undefined {
  switch (key) {
    case 'PRICE':
      return ({ price }) => price;
    case 'TITLE':
      return (product) => getTitle(product, language);
    case 'CREATED':
    case 'CREATED_AT':
    case 'UPDATED_AT':
      // Negated, so that a greater age comes first: ages 3 and 10 give -3 and -10.
      return (product) => -getAge(product);
    case 'BEST_SELLING':
      return ({ handle }) => getHash(`${handle}/sold`);
    case 'VENDOR':
      return ({ brand }) => brand.name;
    case 'PRODUCT_TYPE':
      return getType;
    case 'ID':
      return ({ number }) => number;
    default:
      return undefined;
  }
}

export function sortProducts(
  context: Localized,
  products: readonly Product[],
  key: SortKey,
  isReversed: boolean,
): readonly Product[] {
  const rank = getRank(context, key);
  // Each rank is computed once per product. The sort is stable, so equal ranks keep the order of
  // the list.
  const sorted = rank
    ? products
        .map((product) => ({ product, rank: rank(product) }))
        .toSorted((a, b) =>
          typeof a.rank === 'string' ? a.rank.localeCompare(String(b.rank)) : a.rank - Number(b.rank),
        )
        .map(({ product }) => product)
    : products;
  // This turns round the whole list: equal ranks swap too, and an unranked list runs backwards.
  return isReversed ? sorted.toReversed() : sorted;
}
