import { Skeleton } from '@framework/ui-kit/Skeleton';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

type Props = {
  width?: number;
  height?: number;
  contentBackgroundColor?: ColorValue;
  /** The color that fades in and out over the background color. */
  contentForegroundColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
};

/** The skeleton of a `VariantCartItem`. A smaller size clips it. */
export const CartItemGhost = ({
  contentBackgroundColor = '#EFEFEF',
  contentForegroundColor = '#F9F9F9',
  height = 232,
  style,
  width = 350,
}: Props) => (
  <View style={[styles.container, style]}>
    <Skeleton
      bars={bars}
      color={contentBackgroundColor}
      height={height}
      highlight={contentForegroundColor}
      style={styles.skeleton}
      width={width}
    />
  </View>
);

const detailsColumn = { left: 159, radius: 4, width: 162 };

/** The title, the image and the button; beside them the price, the details and the stepper. */
const bars = [
  { height: 23, radius: 4, width: 290 },
  { height: 155, radius: 4, top: 35, width: 132 },
  { height: 31, radius: 19, top: 197, width: 138 },
  { ...detailsColumn, height: 22, top: 41 },
  { ...detailsColumn, height: 12, top: 72 },
  { ...detailsColumn, height: 14, top: 93 },
  { ...detailsColumn, height: 14, top: 116 },
  { ...detailsColumn, height: 45, top: 168 },
];

const styles = StyleSheet.create({
  container: { marginBottom: 30, marginHorizontal: 10 },
  skeleton: { overflow: 'hidden' },
});
