import { REGION_CODES } from '@config/settings';
import type { RegionCode } from '@framework/env/config';
import { getSession } from '@services/core/testSessions';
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
  /** The remaining stock of each size of a product, by its handle, or of one size, by "handle/size". Set by tests. */
  stock?: Readonly<Record<string, number>>;
  /** The current prices in US dollars, by the same keys. One below the usual price is a sale. Set by tests. */
  prices?: Readonly<Record<string, number>>;
  /** The maximum quantities of products in a cart, by the product's handle, with the error for them. Set by tests. */
  limits?: Readonly<
    Record<string, { most: number; code: 'MAXIMUM_EXCEEDED' | 'VALIDATION_CUSTOM'; message: string }>
  >;
  /** The new handles of products and collections, by their previous ones. Set by tests. */
  renamed?: Readonly<Record<string, string>>;
  /** The current tags, by the product's handle. Set by tests. */
  tags?: Readonly<Record<string, readonly string[]>>;
  /** The number of lengths of a pair of jeans, by its handle, if not the usual ones. Set by tests. */
  lengths?: Readonly<Record<string, number>>;
  /** The sizes that the store no longer has, as "handle/size". Set by tests. */
  deletedSizes?: readonly string[];
  /** The ids of carts that have expired. */
  expiredCarts?: readonly unknown[];
  /** Whether the storefront fails for every product that another record refers to. */
  hasInternalErrors?: boolean;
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
    }),
  ),
);

const isTable = (value: unknown): value is Readonly<Record<string, never>> =>
  typeof value === 'object' && value !== null;

/** The session values that are tables, each under its name in the store. */
const TABLES: readonly (keyof Store)[] = [
  'deletedSizes',
  'lengths',
  'limits',
  'prices',
  'renamed',
  'stock',
  'tags',
];

/**
 * Returns a store as a session sees it. A test can withdraw products, delete sizes, sell them out, change their prices,
 * limits, tags and handles, give them more sizes than one response contains, let carts expire, or make the storefront
 * fail for some products.
 */
export function getStoreForSession(session: string, store: Store): Store {
  const { values } = getSession(session);
  const [withdrawn, expiredCarts] = ['withdrawn', 'expiredCarts'].map((name) => values.get(name));
  const tables = TABLES.map((name) => [name, values.get(name)]).filter(([, table]) => isTable(table));
  return {
    ...store,
    ...Object.fromEntries(tables),
    ...(Array.isArray(expiredCarts) && { expiredCarts }),
    hasInternalErrors: values.get('hasInternalErrors') === true,
    ...(Array.isArray(withdrawn) && {
      products: new Set([...store.products].filter(({ handle }) => !withdrawn.includes(handle))),
    }),
  };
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
  | 'ProductOptionValue'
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
  | 'Shop'
  | 'SellingPlan';

export const getId = (store: Store, type: IdType, number: number) =>
  `gid://shopify/${type}/${store.firstId + number}`;

/** Returns the type and the number in an id. Returns undefined for anything else. */
export function readId(store: Store, id: string): { type: string; number: number } | undefined {
  const [, type, digits] = /^gid:\/\/shopify\/(\w+)\/(\d+)$/.exec(id) ?? [];
  return type && digits ? { type, number: Number(digits) - store.firstId } : undefined;
}
