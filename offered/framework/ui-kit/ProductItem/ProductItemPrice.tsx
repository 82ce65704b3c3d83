import { types } from '@framework/ui-kit/style/palette';
import type { PriceProps } from '@offered/framework/ui-kit/PriceText';
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Price } from '../Price';
import { weights } from '../style';

export type ProductItemPriceProps = Omit<PriceProps, 'originalPriceFirst'> & {
  renderPrice?: () => ReactNode;
};

/** The price on a product's tile. Without a price, an empty row keeps neighboring tiles aligned. */
export function ProductItemPrice({
  originalPrice,
  originalPriceStyle,
  price,
  priceStyle,
  renderPrice,
  salePriceStyle,
}: ProductItemPriceProps) {
  if (renderPrice) return renderPrice();
  return (
    <View style={styles.row}>
      <Price
        originalPrice={originalPrice}
        originalPriceFirst
        originalPriceStyle={[types.small, weights.regular, styles.original, originalPriceStyle]}
        price={price}
        priceStyle={[types.small, weights.medium, priceStyle]}
        salePriceStyle={[types.small, weights.medium, styles.sale, salePriceStyle]}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'flex-end', flexDirection: 'row', marginBottom: 7 },
  original: { color: '#ccc', textDecorationLine: 'line-through' },
  sale: { marginLeft: 7 },
});
