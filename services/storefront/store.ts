import { REGION_CODES } from '@config/settings';
import type { RegionCode } from '@framework/env/config';
import { getSession } from '@services/core/steering';
import type { Product } from '@services/seed/catalogue';
import type { CurrencyName } from '@services/seed/data/currencies.data';
import { goods, raffled } from '@services/seed/goods';
import { currencyOf } from '@services/seed/prices';

/** One store of the commerce platform: each region has a shop, and one more for its drawings. */
export type Store = {
  host: string;
  region: RegionCode;
  kind: 'shop' | 'drawing';
  country: string;
  currency: CurrencyName;
  /** Ids never meet across stores: each counts from its own number. */
  firstId: number;
  products: ReadonlySet<Product>;
  /** How many are left of each size of a product, by its handle, where others have bought the rest. */
  stock?: Readonly<Record<string, number>>;
  /** The carts that have expired, by their ids. */
  expiredCarts?: readonly unknown[];
  /** Whether the platform stumbles over every product that something else leads to. */
  isStumbling?: boolean;
};

const COUNTRY: Readonly<Record<RegionCode, string>> = { CA: 'CA', EU: 'DE', GB: 'GB', JP: 'JP', US: 'US' };

export const stores: readonly Store[] = (['shop', 'drawing'] as const).flatMap((kind, row) =>
  REGION_CODES.map(
    (region, column): Store => ({
      host: `${kind}-${region.toLowerCase()}`,
      region,
      kind,
      country: COUNTRY[region],
      currency: currencyOf(COUNTRY[region], 'USD'),
      firstId: (row * REGION_CODES.length + column + 1) * 1_000_000,
      products: new Set(kind === 'shop' ? goods : raffled),
    }),
  ),
);

const isStock = (value: unknown): value is Store['stock'] => typeof value === 'object' && value !== null;

/**
 * The store as a session sees it that has had some products withdrawn, or sold off, by their handles; or carts expired, or
 * the platform stumble.
 */
export function asSeenBy(session: string, store: Store): Store {
  const { values } = getSession(session);
  const [withdrawn, stock] = [values.get('withdrawn'), values.get('stock')];
  const expiredCarts = values.get('expiredCarts');
  return {
    ...store,
    ...(isStock(stock) && { stock }),
    ...(Array.isArray(expiredCarts) && { expiredCarts }),
    isStumbling: values.get('isStumbling') === true,
    ...(Array.isArray(withdrawn) && {
      products: new Set([...store.products].filter(({ handle }) => !withdrawn.includes(handle))),
    }),
  };
}

/** What a store's lists and searches show: the shop hides what is only given away by lot. */
export const openProducts = ({ kind, products }: Store): Product[] =>
  [...products].filter(({ tags }) => kind === 'drawing' || !tags.includes('drawing'));

export function findByNumber({ products }: Store, number: number): Product | undefined {
  const product = goods[number - 1];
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
  | 'SellingPlan'
  | 'Market';

export const idOf = (store: Store, type: IdType, number: number) =>
  `gid://shopify/${type}/${store.firstId + number}`;

/** The type and the number within the store that an id names; nothing for an id of another store or form. */
export function readId(store: Store, id: string): { type: string; number: number } | undefined {
  const [, type, digits] = /^gid:\/\/shopify\/(\w+)\/(\d+)$/.exec(id) ?? [];
  return type && digits ? { type, number: Number(digits) - store.firstId } : undefined;
}
