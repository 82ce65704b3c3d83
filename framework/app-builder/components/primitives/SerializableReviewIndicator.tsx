import { bindComponent } from '@framework/app-builder/dql/binding/bindComponent';
import { Text } from '@platform/media/text';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View } from 'react-native';
import type { CommonProps } from '../commonProps';
import { countStars } from './countStars';

type Props = Omit<CommonProps, 'children'> & {
  /** Without a rating, there are no stars. */
  value?: number;
  /** The total number of stars. */
  base?: number;
  itemSize?: number;
  itemColor?: ColorValue;
  emptyColor?: ColorValue;
  /** Outlines the empty stars instead of filling them with `emptyColor`. */
  emptyStar?: boolean;
};

const Star = ({ isOutline, style }: { isOutline?: boolean; style: StyleProp<TextStyle> }) => (
  // The space for a star does not scale with the device's font size.
  <Text allowFontScaling={false} style={[styles.star, style]}>
    {isOutline ? '☆' : '★'}
  </Text>
);

/** A rating in stars. Screen readers treat it as one image. */
function BaseSerializableReviewIndicator({
  base,
  emptyColor,
  emptyStar: isOutline,
  itemColor,
  itemSize = 0,
  style,
  value,
  ...view
}: Props) {
  const { empty, full, hasHalf } = countStars(value, base);
  const size = itemSize > 0 && { fontSize: itemSize, height: itemSize * 1.2, width: itemSize };
  const fullStyle = [size, itemColor ? { color: itemColor } : undefined];
  const emptyStyle = [size, styles.empty, emptyColor ? { color: emptyColor } : undefined];
  return (
    <View
      accessibilityLabel={Number.isFinite(value) ? `${value} out of 5 stars` : undefined}
      accessibilityRole="image"
      accessible
      style={[styles.row, style]}
      {...view}
    >
      {Array.from({ length: full }, (_, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: stars are identified by their position.
        <Star key={position} style={fullStyle} />
      ))}
      {hasHalf && (
        // The left half of a full star beside the right half of an empty one.
        <View
          style={[styles.row, itemSize > 0 ? { height: itemSize * 1.2, width: itemSize } : styles.halves]}
        >
          <View style={styles.half}>
            <Star style={[fullStyle, styles.left]} />
          </View>
          <View style={styles.half}>
            <Star
              isOutline={isOutline}
              style={[emptyStyle, styles.left, { marginLeft: -(itemSize / 2 || 10) }]}
            />
          </View>
        </View>
      )}
      {Array.from({ length: empty }, (_, position) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: stars are identified by their position.
        <Star isOutline={isOutline} key={position} style={emptyStyle} />
      ))}
    </View>
  );
}

export const SerializableReviewIndicator = bindComponent(BaseSerializableReviewIndicator, {
  emptyStar: 'boolean',
  base: 'number',
  itemSize: 'number',
  value: 'number',
});

const STAR = 18;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  star: { color: '#333132', fontSize: STAR, includeFontPadding: false, textAlign: 'center', width: STAR },
  empty: { color: '#e0e1e2' },
  /** Has no natural height, because both halves are positioned absolutely. */
  halves: { minHeight: 21, width: STAR },
  half: { flex: 1, overflow: 'hidden', zIndex: 1 },
  left: { left: 0, position: 'absolute' },
});
