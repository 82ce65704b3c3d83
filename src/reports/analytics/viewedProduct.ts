import { env } from '@framework/env/env';
import { extractNumericId } from '@framework/storefront-api/ids';
import type { CurrencyValue } from '@framework/storefront-api/prices';
import { getCachedLocale } from '@/core/locale/getLocale';
import { i18n } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';

export type ViewedProduct = Pick<CorlaProduct, 'id' | 'title' | 'slug'> &
  Partial<Pick<CorlaProduct, 'images' | 'originalPrice' | 'price' | 'tags' | 'vendor'>>;

const formatPrice = (price?: CurrencyValue) => price && i18n.currency(price);

/** Returns a viewed product in the form of the marketing team's e-mails. */
export function describeViewedProduct(product: ViewedProduct) {
  const locale = getCachedLocale();
  return {
    Name: product.title,
    ProductID: extractNumericId(product.id),
    ImageURL: product.images?.[0]?.uri,
    URL: locale && `${env.corla.baseUrl[locale.region]}/products/${product.slug}`,
    Brand: product.vendor,
    Price: formatPrice(product.price),
    Value: product.price?.value.toFixed(),
    CompareAtPrice: formatPrice(product.originalPrice),
    /** Whether the product is for members, not only in early access. */
    EA: hasLoyaltyTag(product.tags),
  };
}
