import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';
import { getTitle } from '@/commerce/products/lookUps';
import { Divider } from '@/components/ui/Divider/Divider';
import { MediaComponent } from '@/components/ui/MediaComponent/MediaComponent';
import { Text } from '@/components/ui/Text/Text';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { ProductBadge } from '@/screens/product/badge/ProductBadge';
import { LoyaltyPoints } from '@/screens/product/points/LoyaltyPoints';
import { ShopifyPrice } from '@/screens/product/price/ShopifyPrice';
import { describeVariant } from '@/screens/product/sizes/choices';
import { getCartItems } from '@/state/selectors/cart';
import { assetsImages } from '@/theme/images/assetsImages';

type Props = { imageUrl?: string; product: CorlaProduct; variantId: string };

const IMAGE_WIDTH = 146;

/** The product in the confirmation that it was put into the bag. */
export function PDPMiniBagProduct({ imageUrl, product, variantId }: Props) {
  const [, color] = getTitle(product.title);
  // A product from a list may lack its sizes. The bag has the price and the points of the one that was added.
  const bought = useSelector(getCartItems)?.find(({ productId }) => productId === variantId)?.variant;
  const facts = bought
    ? { product: { ...product, variants: [bought] }, variantId: bought.id }
    : { product, variantId };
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
      <View style={styles.facts}>
        <Text adjustsFontSizeToFit numberOfLines={3} style={styles.title} type="georgia-sm">
          {product.title}
        </Text>
        <ShopifyPrice {...facts} />
        <LoyaltyPoints {...facts} />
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
  facts: { flex: 1, justifyContent: 'center', rowGap: 8 },
  title: { fontWeight: '700' },
});
