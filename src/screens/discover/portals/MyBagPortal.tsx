import { useSelector } from 'react-redux';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaCartItem } from '@/records/shop/CorlaCart';
import { sendAnalyticsEvent } from '@/reports/analytics/events';
import { ProductCarousel } from '@/screens/product/carousel/ProductCarousel';
import { getCartItems } from '@/state/selectors/cart';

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
  const openBag = () => {
    sendAnalyticsEvent({ eventType: 'for_you_bag_view_bag' });
    open('/cart');
  };
  return (
    <ProductCarousel
      alignLeft
      event="bag"
      hidesDetails
      imageWidth={isRow ? 100 : 133}
      products={products}
      subtitle={isRow ? i18n.string(keys.forYou.bagItems, { count: products.length }) : undefined}
      title={i18n.string(keys.forYou.bag)}
    >
      <CTAButton handleOnPress={openBag} style={BUTTON} text={i18n.string(keys.forYou.viewBag)} />
    </ProductCarousel>
  );
}

const BUTTON = { marginTop: 20 };
