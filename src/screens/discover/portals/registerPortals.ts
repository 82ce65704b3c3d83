import '../shopForPages/connectPagesToApp';
import { registerFeedHandlers } from '@framework/engagement/feedHandlers';
import { registerPortalComponent } from '@framework/engagement/portals';
import { bindProps } from '@framework/engagement/render/bindProps';
import { lazyComponent } from '@platform/network/lazyComponent';
import { recordLoadedImage } from '@/components/ui/CorlaFastImage/loadedImages';
import { getImageURIForSlot } from '@/theme/imageSizing';
import { carouselPortalsData } from './collections/collections.data';
import { WishlistPortal } from './WishlistPortal';

/** Lets posts and published pages request images from the shop's image host in the size in which they are rendered. */
registerFeedHandlers({
  resizeImage(url, size) {
    const resizedUrl = getImageURIForSlot(url, size);
    // The image viewer shows this size while the full image loads.
    recordLoadedImage(resizedUrl);
    return resizedUrl;
  },
});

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
