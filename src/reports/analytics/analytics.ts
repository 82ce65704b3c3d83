import type { CorlaCart } from '@/records/shop/CorlaCart';
import { sendAnalyticsEvent, sendMarketingEvent } from './events';
import { describeBag, describeProduct, type TrackedProduct, toNumber } from './items';
import { trackPurchase } from './purchase';
import { screenView } from './screenView';
import { describeViewedProduct, type ViewedProduct } from './viewedProduct';

/** The sections of the For You feed that show products. */
type Portal = 'bag' | 'recently_viewed' | 'wishlist';

/**
 * Reports the shopper's actions to the analytics and marketing services, in the background. Failures are only logged.
 */
export const analytics = {
  screen: {
    screenView,

    /** Sends any event to Google Analytics, not to Tarvik. */
    logTarvikEvent: sendAnalyticsEvent,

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
