import type { CurrencyValue } from '@framework/storefront-api/prices';
import type { CorlaCart } from '@/records/shop/CorlaCart';

/** The part of a product that events contain. Products from any source have it. */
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

/** Events contain plain numbers; a missing amount counts as 0. */
export const toNumber = (amount?: CurrencyValue): number => Number(amount?.value) || 0;

const productToItem = (product: TrackedProduct) => ({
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

/** Returns the common properties of all events about a product. */
export const describeProduct = (product: TrackedProduct) => ({
  items: [productToItem(product)],
  currency: product.price?.currencyCode,
  value: toNumber(product.price),
});

/** Returns the lines of the bag as items of an event, or undefined if the bag has no list of lines. */
export const cartToItemsArray = ({ items }: Partial<Pick<CorlaCart, 'items'>>) =>
  items?.map(({ id, product, quantity }) => ({
    item_id: id,
    item_name: product?.title ?? '',
    quantity,
    price: toNumber(product?.price),
  }));

/** Returns the properties of a marketing event about the bag. The event's value (the total) is sent separately. */
export const describeBag = (cart: CorlaCart) => ({
  currency: cart.total?.currencyCode,
  products: cartToItemsArray(cart),
});
