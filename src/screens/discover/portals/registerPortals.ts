import { registerPortalComponent } from '@framework/engagement/portals';
import { bindProps } from '@framework/engagement/render/bindProps';
import { lazyComponent } from '@platform/network/lazyComponent';
import { carouselPortalsData } from './collections/collections.data';
import { WishlistPortal } from './WishlistPortal';

const CollectionCarousel = lazyComponent(() => import('./collections/CollectionCarousel'));

/** The app's own components that posts may show, by the names that posts use. Each loads when it first renders. */
const portals = {
  'achievements-portal': lazyComponent(() => import('./AchievementsPortal')),
  'brands-portal': lazyComponent(() => import('./BrandsPortal')),
  'drawings-portal': lazyComponent(() => import('./DrawingsPortal')),
  ...Object.fromEntries(
    Object.entries(carouselPortalsData).map(([id, row]) => [id, bindProps(CollectionCarousel, row)]),
  ),
  'earlyaccess-portal': lazyComponent(() => import('./earlyAccess/EarlyAccessPortal')),
  'moments-portal': lazyComponent(() => import('./MomentsPortal')),
  'mybag-portal': lazyComponent(() => import('./MyBagPortal')),
  'order-history-portal': lazyComponent(() => import('./OrderHistoryPortal')),
  'recently-viewed-carousel-portal': lazyComponent(async () => ({
    default: (await import('@/screens/product/carousel/RecentlyViewedProductCarousel'))
      .RecentlyViewedProductCarousel,
  })),
  'nibbet-punch-card-portal': lazyComponent(() => import('./NibbetPunchCardPortal')),
  'wishlist-portal': WishlistPortal,
};

for (const [id, component] of Object.entries(portals)) registerPortalComponent(id, component);
