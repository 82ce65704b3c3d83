import type { ProductIndexGridProps } from '@offered/framework/app-builder/listing/ProductIndexGridProps';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { ProductTileGhost, type ProductTileGhostProps } from './ProductTileGhost';

type Props = Pick<ProductIndexGridProps, 'renderRefineActionBar'> & {
  style?: StyleProp<ViewStyle>;
  tileProps?: ProductTileGhostProps;
};

const noop = () => {};

/** Replaces a product listing while its products load. */
export const ProductIndexGhost = ({ renderRefineActionBar, style, tileProps }: Props) => (
  <View style={style}>
    {renderRefineActionBar?.(noop, noop, { products: [] }, noop, noop)}
    <View style={styles.tiles}>
      {[0, 1, 2, 3].map((index) => (
        <ProductTileGhost key={index} {...tileProps} />
      ))}
    </View>
  </View>
);

const styles = StyleSheet.create({
  tiles: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'space-between' },
});
