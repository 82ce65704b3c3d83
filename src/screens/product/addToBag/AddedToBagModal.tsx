import { useRoute } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { View } from 'react-native';
import { useSelector } from 'react-redux';
import { getTitle } from '@/commerce/products/lookUps';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { MediaComponent } from '@/components/ui/MediaComponent';
import { ModalHeader } from '@/components/ui/ModalHeader';
import { ScrollView } from '@/components/ui/ScrollView/ScrollView';
import { Sheet } from '@/components/ui/Sheet';
import { Text } from '@/components/ui/Text/Text';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { formatPrice } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { getTabRoute } from '@/navigation/routes';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { BagTotals } from '@/screens/bag/BagTotals';
import { getLinePrices } from '@/screens/bag/line/describeLine';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { BagIcon } from '@/screens/product/icons';
import { LoyaltyPoints } from '@/screens/product/LoyaltyPoints';
import { PriceText, ProductPrice } from '@/screens/product/ProductPrice';
import { describeVariant } from '@/screens/product/sizes/productOptions';
import { getCartCount, getCartItems } from '@/state/selectors/cart';
import { assetsImages } from '@/theme/images/assetsImages';
import { createStyles, useStyles } from '@/theme/styles';
import { ThemeProvider } from '@/theme/ThemeProvider';

type AddedItem = { product: CorlaProduct; variantId: string };
type Props = AddedItem & { isOpen: boolean; onClose: () => void };

const AUTO_CLOSE_MS = 5 * ONE_SECOND_IN_MS;

/** Confirms that a product is in the bag. Closes automatically, and uses the light theme even on dark screens. */
export function AddedToBagModal({ isOpen, onClose, ...item }: Props) {
  const close = useEffectEvent(onClose);
  useEffect(() => {
    if (!isOpen) return;
    const timer = setTimeout(() => close(), AUTO_CLOSE_MS);
    return () => clearTimeout(timer);
  }, [isOpen]);
  return (
    <ThemeProvider themeName="light">
      <Sheet isOpen={isOpen} onClose={onClose} title={i18n.string(keys.pdp.itemAddedToYourBag)}>
        <ModalHeader onClose={onClose} title={i18n.string(keys.pdp.itemAddedToYourBag)} />
        <Content {...item} onClose={onClose} />
      </Sheet>
    </ThemeProvider>
  );
}

function Content({ onClose, ...item }: AddedItem & { onClose: () => void }) {
  const { styles } = useStyles(stylesFactory);
  const screen = getTabRoute(useRoute().name)?.screen;
  const { push } = useNavigator();
  const count = useSelector(getCartCount) ?? 0;
  const goToBag = () => {
    onClose();
    if (screen !== 'Cart' && screen !== 'CartHome') push('/shop/cart');
  };
  return (
    <View style={styles.content}>
      <Divider />
      {/* With large text, the product shrinks in favor of the totals and the link to the bag. */}
      <ScrollView style={styles.product}>
        <Item {...item} />
      </ScrollView>
      <Divider />
      <BagTotals onLeave={onClose} />
      <CTAButton handleOnPress={goToBag}>
        <BagIcon />
        <Text letterSpacingPercentage={0.2} style={styles.button} type="proxima-medium-2xs">
          {`${i18n.string(keys.pdp.viewBag)} (${count})`}
        </Text>
      </CTAButton>
    </View>
  );
}

const IMAGE_WIDTH = 146;

function Item({ product, variantId }: AddedItem) {
  const { styles } = useStyles(stylesFactory);
  const [, color] = getTitle(product.title);
  // The bag's item is more accurate: a reduced product may lack its sizes, and discounts may apply to this bag only.
  const item = useSelector(getCartItems)?.find(({ productId }) => productId === variantId);
  const { originalPrice, price } = item ? getLinePrices(item, 1) : {};
  const itemPrice = formatPrice(price);
  const pointsSource = item?.variant ? { variants: [item.variant] } : product;
  return (
    <View style={styles.item}>
      <View>
        <MediaComponent
          imageWidth={IMAGE_WIDTH}
          placeholderSource={assetsImages.imagePlaceholder2}
          style={styles.image}
          url={product.images[0]?.uri}
        />
        <View style={styles.badge}>
          <ProductBadge product={product} type="secondary" />
        </View>
      </View>
      <View style={styles.details}>
        <Text adjustsFontSizeToFit numberOfLines={3} style={styles.title} type="georgia-sm">
          {product.title}
        </Text>
        {itemPrice ? (
          <PriceText reference={formatPrice(originalPrice)} current={itemPrice} />
        ) : (
          <ProductPrice product={product} variantId={variantId} />
        )}
        <LoyaltyPoints product={pointsSource} variantId={variantId} />
        <Divider />
        {color !== '' && <Text type="proxima-regular-xs">{`${i18n.string(keys.pdp.color)} ${color}`}</Text>}
        {describeVariant(product, variantId).map((line) => (
          <Text key={line} type="proxima-regular-xs">
            {line}
          </Text>
        ))}
      </View>
    </View>
  );
}

const stylesFactory = createStyles(({ textButtonLabelPrimary }) => ({
  content: { flexShrink: 1, gap: 18, paddingBottom: 20, paddingHorizontal: 20 },
  product: { flexGrow: 0, flexShrink: 1 },
  button: { color: textButtonLabelPrimary, marginLeft: 10 },
  item: { columnGap: 18, flexDirection: 'row' },
  image: { height: IMAGE_WIDTH, width: IMAGE_WIDTH },
  badge: { bottom: 0, left: 0, position: 'absolute' },
  details: { flex: 1, justifyContent: 'center', rowGap: 8 },
  title: { fontWeight: '700' },
}));
