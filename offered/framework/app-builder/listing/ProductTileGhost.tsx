import { Skeleton } from '@framework/ui-kit/Skeleton';
import { images } from '@offered/framework/ui-kit/images/images';
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type ProductTileGhostProps = {
  backgroundColor?: string;
  foregroundColor?: string;
  height?: number;
  width?: number;
  style?: StyleProp<ViewStyle>;
};

/** Replaces a product's tile while the product loads. */
export const ProductTileGhost = ({
  backgroundColor = '#EFEFEF',
  foregroundColor = '#F9F9F9',
  height = 350,
  style,
  width = 175,
}: ProductTileGhostProps) => (
  <View style={style}>
    <View style={styles.badge}>
      <Image resizeMode="contain" source={images.favorite} style={styles.heart} />
    </View>
    <Skeleton
      bars={[
        { height: 221, radius: 4, width },
        { height: 18, left: 10, radius: 4, top: 231, width: 142 },
        { height: 18, left: 10, radius: 4, top: 260, width: 96 },
        { height: 18, left: 10, radius: 4, top: 284, width: 96 },
      ]}
      color={backgroundColor}
      height={height}
      highlight={foregroundColor}
      width={width}
    />
  </View>
);

const styles = StyleSheet.create({
  badge: {
    alignItems: 'center',
    borderRadius: 18,
    height: 35,
    justifyContent: 'center',
    position: 'absolute',
    right: 10,
    top: 10,
    width: 35,
    zIndex: 9999,
  },
  heart: { height: 18, width: 19 },
});
