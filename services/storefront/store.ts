import { REGION_CODES } from '@config/settings';
import type { RegionCode } from '@framework/env/config';
import type { Session, TestValues } from '@services/core/testSessions';
import type { Product } from '@services/seed/catalog';
import type { CurrencyName } from '@services/seed/data/currencies.data';
import { getCurrency } from '@services/seed/prices';
import { allProducts, drawingProducts } from '@services/seed/products';

/** One online store. Each region has a shop and a store for drawings. */
export type Store = {
  host: string;
  region: RegionCode;
  kind: 'shop' | 'drawing';
  country: string;
  currency: CurrencyName;
  /** The first number for ids. It differs between stores, so that their ids are never the same. */
  firstId: number;
  products: ReadonlySet<Product>;
  /** What the test of this session has changed in the store. */
  changes: TestValues;
};

const COUNTRY: Readonly<Record<RegionCode, string>> = { CA: 'CA', EU: 'DE', GB: 'GB', JP: 'JP', US: 'US' };

export const stores: readonly Store[] = (['shop', 'drawing'] as const).flatMap((kind, row) =>
  REGION_CODES.map(
    (region, column): Store => ({
      host: `${kind}-${region.toLowerCase()}`,
      region,
      kind,
      country: COUNTRY[region],
      currency: getCurrency(COUNTRY[region], 'USD'),
      firstId: (row * REGION_CODES.length + column + 1) * 1_000_000,
      products: new Set(kind === 'shop' ? allProducts : drawingProducts),
      changes: {},
    }),
  ),
);

/** Returns a store as a session sees it. */
export function getStoreForSession({ values: changes }: Session, store: Store): Store {
  const { withdrawn = [] } = changes;
  const products = [...store.products].filter(({ handle }) => !withdrawn.includes(handle));
  return { ...store, changes, products: new Set(products) };
}

/** Returns the products in a store's lists and searches. The shop hides those of drawings. */
export const getListedProducts = ({ kind, products }: Store): Product[] =>
  [...products].filter(({ tags }) => kind === 'drawing' || !tags.includes('drawing'));

export function findProductByNumber({ products }: Store, number: number): Product | undefined {
  const product = allProducts[number - 1];
  return product && products.has(product) ? product : undefined;
}

type IdType =
  | 'Product'
  | 'ProductVariant'
  | 'ProductOption'
  | 'Collection'
  | 'Menu'
  | 'MenuItem'
  | 'Metaobject'
  | 'Metafield'
  | 'MediaImage'
  | 'Video'
  | 'ImageSource'
  | 'Order'
  | 'Page'
  | 'SellingPlan';

export const getId = (store: Store, type: IdType, number: number) =>
  `gid://shopify/${type}/${store.firstId + number}`;

/** Returns the type and the number in an id. Returns undefined for anything else. */
export function readId(store: Store, id: string): { type: string; number: number } | undefined {
  const [, type, digits] = /^gid:\/\/shopify\/(\w+)\/(\d+)$/.exec(id) ?? [];
  return type && digits ? { type, number: Number(digits) - store.firstId } : undefined;
}
