import './servePages';
import { registerPortalComponent } from '@framework/engagement/portals';
import { bindProps } from '@framework/engagement/render/bindProps';
import { registerPictureSizes } from '@framework/engagement/render/pictureSizes';
import { lateComponent } from '@platform/network/lateComponent';
import { noteSeen } from '@/components/ui/CorlaFastImage/seenPictures';
import { getPictureForPlace } from '@/theme/imageSizing';
import { carouselPortalsData } from './collections/collections.data';

/** Lets posts and published pages ask the shop's image host for their pictures in the size in which they are drawn. */
registerPictureSizes((uri, place) => {
  const copy = getPictureForPlace(uri, place);
  // This copy stands in for the picture while that is enlarged.
  noteSeen(copy);
  return copy;
});

const CollectionCarousel = lateComponent(() => import('./collections/CollectionCarousel'));

/** The app's own parts that posts may show, by the names that posts know them by. Each loads when it is first drawn. */
const portals = {
  'achievements-portal': lateComponent(() => import('./achievements/AchievementsPortal')),
  'brands-portal': lateComponent(() => import('./brands/BrandsPortal')),
  'drawings-portal': lateComponent(() => import('./drawings/DrawingsPortal')),
  ...Object.fromEntries(
    Object.entries(carouselPortalsData).map(([id, row]) => [id, bindProps(CollectionCarousel, row)]),
  ),
  'earlyaccess-portal': lateComponent(() => import('./earlyAccess/EarlyAccessPortal')),
  'moments-portal': lateComponent(() => import('./moments/MomentsPortal')),
  'mybag-portal': lateComponent(() => import('./bag/MyBagPortal')),
  'order-history-portal': lateComponent(() => import('./orders/OrderHistoryPortal')),
  'recently-viewed-carousel-portal': lateComponent(async () => ({
    default: (await import('@/screens/product/recentlyViewed/RecentlyViewedProductCarousel'))
      .RecentlyViewedProductCarousel,
  })),
  'nibbet-punch-card-portal': lateComponent(() => import('./punchCard/NibbetPunchCardPortal')),
  'wishlist-portal': lateComponent(() => import('./wishlist/WishlistPortal')),
};

for (const [id, component] of Object.entries(portals)) registerPortalComponent(id, component);
