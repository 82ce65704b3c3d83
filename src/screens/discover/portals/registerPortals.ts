import './servePages';
import './sizePictures';
import { registerPortalComponent } from '@framework/engagement/portals';
import { bindProps } from '@framework/engagement/render/bindProps';
import { carouselPortalsData } from './collections/collections.data';
import { latePortal } from './latePortal';

const CollectionCarousel = latePortal(() => import('./collections/CollectionCarousel'));

/** The app's own parts that posts may show, by the names that posts know them by. Each loads when it is first drawn. */
const portals = {
  'achievements-portal': latePortal(() => import('./achievements/AchievementsPortal')),
  'brands-portal': latePortal(() => import('./brands/BrandsPortal')),
  'drawings-portal': latePortal(() => import('./drawings/DrawingsPortal')),
  ...Object.fromEntries(
    Object.entries(carouselPortalsData).map(([id, row]) => [id, bindProps(CollectionCarousel, row)]),
  ),
  'earlyaccess-portal': latePortal(() => import('./earlyAccess/EarlyAccessPortal')),
  'moments-portal': latePortal(() => import('./moments/MomentsPortal')),
  'mybag-portal': latePortal(() => import('./bag/MyBagPortal')),
  'order-history-portal': latePortal(() => import('./orders/OrderHistoryPortal')),
  'recently-viewed-carousel-portal': latePortal(async () => ({
    default: (await import('@/screens/product/recentlyViewed/RecentlyViewedProductCarousel'))
      .RecentlyViewedProductCarousel,
  })),
  'nibbet-punch-card-portal': latePortal(() => import('./punchCard/NibbetPunchCardPortal')),
  'wishlist-portal': latePortal(() => import('./wishlist/WishlistPortal')),
};

for (const [id, component] of Object.entries(portals)) registerPortalComponent(id, component);
