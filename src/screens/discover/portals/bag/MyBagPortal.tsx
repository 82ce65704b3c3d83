import { useSelector } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { analytics } from '@/reports/analytics/analytics';
import { Carousel } from '@/screens/product/carousel/Carousel';
import { getCartItems } from '@/state/selectors/cart';
import { PortalSection } from '../PortalSection';

/**
 * Returns an item's product, if it can still be bought. Two sizes of a product are two items, each with its own key.
 */
const getOrderableProduct = ({ id, product, quantity }: CorlaCartItem) =>
  product?.inventory?.isOrderable && quantity > 0 ? { ...product, key: id } : [];

/** The products in the bag that can still be bought. */
export default function MyBagPortal() {
  const { open } = useNavigator();
  const products = useSelector(getCartItems)?.flatMap(getOrderableProduct) ?? [];
  if (!products.length) return null;
  const isRow = products.length > 1;
  const size = isRow ? 100 : 133;
  const openBag = () => {
    analytics.screen.logTarvikEvent({ eventType: 'for_you_bag_view_bag' });
    open('/cart');
  };
  return (
    <PortalSection
      subtitle={isRow ? i18n.string(keys.forYou.bagItems, { count: products.length }) : undefined}
      title={i18n.string(keys.forYou.bag)}
    >
      <Carousel
        alignLeft
        containerStyle={CONTAINER_STYLE}
        event="bag"
        imageHeight={size}
        imageListWrapperPadding={16}
        imageWidth={size}
        isBagPortal
        products={products}
        spaceBetweenImages={15}
      />
      <CTAButton handleOnPress={openBag} text={i18n.string(keys.forYou.viewBag)} />
    </PortalSection>
  );
}

const CONTAINER_STYLE = { paddingBottom: 20, paddingHorizontal: 0, paddingTop: 0 };
