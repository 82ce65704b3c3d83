import { env } from '@framework/env/env';
import { extractNumericId } from '@framework/storefront-api/ids';
import { getCachedLocale } from '@/core/locale/getLocale';
import { i18n } from '@/i18n/i18n';
import type { CorlaCart } from '@/records/shop/CorlaCart';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { sendAnalyticsEvent, sendMarketingEvent } from './events';
import { describeBag, describeProduct, type TrackedProduct, toNumber } from './items';
import { trackPurchase } from './purchase';

type ViewedProduct = Pick<CorlaProduct, 'id' | 'title' | 'slug'> &
  Partial<Pick<CorlaProduct, 'images' | 'originalPrice' | 'price' | 'tags' | 'vendor'>>;

/** Returns a viewed product in the form of the marketing team's e-mails. */
function describeViewedProduct(product: ViewedProduct) {
  const locale = getCachedLocale();
  return {
    Name: product.title,
    ProductID: extractNumericId(product.id),
    ImageURL: product.images?.[0]?.uri,
    URL: locale && `${env.corla.baseUrl[locale.region]}/products/${product.slug}`,
    Brand: product.vendor,
    Price: product.price && i18n.currency(product.price),
    Value: product.price?.value.toFixed(),
    CompareAtPrice: product.originalPrice && i18n.currency(product.originalPrice),
    /** Whether the product is for members, not only in early access. */
    EA: hasLoyaltyTag(product.tags),
  };
}

/** The sections of the For You feed that show products. */
type Portal = 'bag' | 'recently_viewed' | 'wishlist';

/**
 * Reports the shopper's actions to the analytics and marketing services, in the background. Failures are only logged.
 */
export const analytics = {
  screen: {
    logViewItem(portal: Portal, product: TrackedProduct): void {
      sendAnalyticsEvent({ eventType: `for_you_${portal}_view_item`, ...describeProduct(product) });
    },

    logItemAddToBag(product: TrackedProduct, portal?: Portal): void {
      sendMarketingEvent('Added to Cart', { productId: product.id });
      const eventType = portal ? `for_you_${portal}_add_to_bag` : 'add_to_bag';
      sendAnalyticsEvent({ eventType, ...describeProduct(product) });
    },

    logItemWishlistEvent(
      portal: Portal,
      action: 'add_to' | 'remove',
      product: TrackedProduct | undefined,
      loggedIn: boolean,
    ): void {
      if (!product) return;
      const eventType = `for_you_${portal}_${action}_wishlist`;
      sendAnalyticsEvent({ eventType, ...describeProduct(product), logged_in: loggedIn });
    },

    logSearch: (searchQuery: string): void => sendMarketingEvent('Search', { searchQuery }),

    logViewProduct: (product: ViewedProduct): void =>
      sendMarketingEvent('Viewed Product', describeViewedProduct(product)),

    logViewCollection: (collectionId: string): void =>
      sendMarketingEvent('Collection Viewed', { collectionId }),
  },

  checkout: {
    start: (cart: CorlaCart): void =>
      sendMarketingEvent('Started Checkout', describeBag(cart), toNumber(cart.total)),

    purchase: trackPurchase,
  },
};
