import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CorlaCart } from '@/records/shop/CorlaCart';

/** As much of a product as an event tells; records of other sources than the shop have it too. */
export type TrackedProduct = {
  id?: string;
  productId?: string;
  title?: string;
  brand?: { name?: string };
  vendor?: string;
  price?: CurrencyValue;
  slug?: string;
  color?: string;
};

/** Amounts travel as plain numbers; a missing one counts as 0. */
export const toNumber = (amount?: CurrencyValue): number => Number(amount?.value) || 0;

export const productToItem = (product: TrackedProduct) => ({
  item_id: product.id || product.productId,
  item_name: product.title,
  item_brand: product.brand?.name,
  item_vendor: product.vendor,
  price: toNumber(product.price),
  item_variant: product.id,
  item_handle: product.slug,
  item_color: product.color,
  currency: product.price?.currencyCode,
  local_currency: product.price?.currencyCode,
});

export type AnalyticsItem = ReturnType<typeof productToItem>;

/** What every event about one product says. */
export const describeProduct = (product: TrackedProduct) => ({
  items: [productToItem(product)],
  currency: product.price?.currencyCode,
  value: toNumber(product.price),
});

/** The lines of the bag; nothing for one that has no list of them. */
export const cartToItemsArray = ({ items }: Partial<Pick<CorlaCart, 'items'>>) =>
  items?.map(({ id, product, quantity }) => ({
    item_id: id,
    item_name: product?.title ?? '',
    quantity,
    price: toNumber(product?.price),
  }));
