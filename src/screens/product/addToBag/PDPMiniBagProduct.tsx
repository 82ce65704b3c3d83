import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getTitle } from '@/commerce/products/lookUps';
import { Divider } from '@/components/ui/Divider/Divider';
import { MediaComponent } from '@/components/ui/MediaComponent/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { getPrice } from '@/core/utilities/money';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { getLinePrices } from '@/screens/bag/line/describeLine';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { LoyaltyPoints } from '@/screens/product/points/LoyaltyPoints';
import { PriceText, ShopifyPrice } from '@/screens/product/price/ShopifyPrice';
import { describeVariant } from '@/screens/product/sizes/productOptions';
import { getCartItems } from '@/state/selectors/cart';
import { assetsImages } from '@/theme/images/assetsImages';

type Props = { imageUrl?: string; product: CorlaProduct; variantId: string };

const IMAGE_WIDTH = 146;

/** The added product in the confirmation. */
export function PDPMiniBagProduct({ imageUrl, product, variantId }: Props) {
  const [, color] = getTitle(product.title);
  // The bag's item is more accurate: a reduced product may lack its sizes, and discounts may apply to this bag only.
  const item = useSelector(getCartItems)?.find(({ productId }) => productId === variantId);
  const { originalPrice, price } = item ? getLinePrices(item, 1) : {};
  const itemPrice = getPrice(price);
  const pointsSource = item?.variant ? { variants: [item.variant] } : product;
  return (
    <View style={styles.row}>
      <View>
        <MediaComponent
          imageWidth={IMAGE_WIDTH}
          placeholderSource={assetsImages.imagePlaceholder2}
          style={styles.image}
          url={imageUrl}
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
          <PriceText reference={getPrice(originalPrice)} current={itemPrice} />
        ) : (
          <ShopifyPrice product={product} variantId={variantId} />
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

const styles = StyleSheet.create({
  row: { columnGap: 18, flexDirection: 'row' },
  image: { height: IMAGE_WIDTH, width: IMAGE_WIDTH },
  badge: { bottom: 0, left: 0, position: 'absolute' },
  details: { flex: 1, justifyContent: 'center', rowGap: 8 },
  title: { fontWeight: '700' },
});
