import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { getTitle } from '@/commerce/products/lookUps';
import { Text } from '@/components/ui/Text/Text';
import type { CorlaProduct } from '@/records/shop/CorlaProduct';
import { ShopifyPrice } from '@/screens/product/price/ShopifyPrice';
import { fonts } from '@/theme/fonts';
import { CarouselImage } from './CarouselImage';
import type { CarouselItemProps } from './types';
import { useOpenItem } from './useOpenItem';

type Props = CarouselItemProps & {
  product: CorlaProduct;
  /** Whether this is the only product in the bag, which leaves space for its details. */
  isOnlyProduct: boolean;
  singleItemWrapper?: StyleProp<ViewStyle>;
};

/** A product in the bag's carousel: its image, and its details if it is the only one. */
export function CarouselBagItem({ product, isOnlyProduct, singleItemWrapper, ...props }: Props) {
  const openProduct = useOpenItem(props);
  const [name, color] = getTitle(product.title);
  const image = <CarouselImage {...props} onPress={() => openProduct(product)} product={product} />;
  if (!isOnlyProduct) return image;
  return (
    <View style={[styles.row, singleItemWrapper]}>
      <View style={{ width: props.imageWidth }}>{image}</View>
      <View style={styles.details}>
        <Text type="georgia-xs">{name}</Text>
        {props.hasSelectedColor && color !== '' && (
          <Text style={[styles.color, { width: props.buttonWidth }]}>{color}</Text>
        )}
        <ShopifyPrice product={product} />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { columnGap: 16, flexDirection: 'row' },
  details: { flex: 1 },
  color: {
    fontFamily: fonts.primary,
    fontSize: 12,
    letterSpacing: 1,
    lineHeight: 13.64,
    marginBottom: 12,
    marginTop: 8,
  },
});
