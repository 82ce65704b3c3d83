import type { Product } from '@services/seed/catalogue';
import { hashOf } from '@services/seed/chance';
import { ageOf } from '@services/seed/collections';
import { titleOf } from '@services/seed/descriptions';
import { typeOf } from '@services/seed/goods';
import type {
  ProductCollectionSortKeys,
  ProductSortKeys,
} from '@shopify/hydrogen-react/storefront-api-types';
import type { Scope } from './scope';

type Reader = Pick<Scope, 'language'>;

type SortKey = ProductCollectionSortKeys | ProductSortKeys;

/** Returns the value by which products are sorted. Without one, they keep their order in the collection. */
function rankOf({ language }: Reader, key: SortKey): ((product: Product) => number | string) | undefined {
  switch (key) {
    case 'PRICE':
      return ({ price }) => price;
    case 'TITLE':
      return (product) => titleOf(product, language);
    case 'CREATED':
    case 'CREATED_AT':
    case 'UPDATED_AT':
      return (product) => -ageOf(product);
    case 'BEST_SELLING':
      return ({ handle }) => hashOf(`${handle}/sold`);
    case 'VENDOR':
      return ({ brand }) => brand.name;
    case 'PRODUCT_TYPE':
      return typeOf;
    case 'ID':
      return ({ number }) => number;
    default:
      return undefined;
  }
}

export function sortProducts(
  scope: Reader,
  products: readonly Product[],
  key: SortKey,
  isReversed: boolean,
): readonly Product[] {
  const rank = rankOf(scope, key);
  const sorted = rank
    ? products
        .map((product) => ({ product, rank: rank(product) }))
        .toSorted((one, other) =>
          typeof one.rank === 'string'
            ? one.rank.localeCompare(String(other.rank))
            : one.rank - Number(other.rank),
        )
        .map(({ product }) => product)
    : products;
  return isReversed ? sorted.toReversed() : sorted;
}
