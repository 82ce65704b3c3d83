import { countStars } from '@framework/app-builder/components/primitives/countStars';
import { kitI18n, translationKeys } from '@offered/framework/ui-kit/translation/kitI18n';
import { Fragment, type ReactNode } from 'react';
import {
  type ColorValue,
  type StyleProp,
  StyleSheet,
  View,
  type ViewProps,
  type ViewStyle,
} from 'react-native';
import { Star, type StarProps } from './Star';
import { style as sharedStyles } from './styles';

type Props = { itemSize?: number; full: StarProps; empty: StarProps };

/** The left half of a full star beside the right half of an empty one. */
const HalfStar = ({ empty, full, itemSize }: Props) => (
  <View
    style={[
      sharedStyles.halfStarContainer,
      itemSize ? { height: itemSize * 1.2, width: itemSize } : styles.height,
    ]}
  >
    <View style={sharedStyles.starHalfLeftWrap}>
      <Star {...full} style={[full.style, sharedStyles.starHalfLeft]} />
    </View>
    <View style={sharedStyles.starHalfRightWrap}>
      <Star
        {...empty}
        style={[
          empty.style,
          sharedStyles.starHalfRight,
          itemSize ? { marginLeft: -itemSize / 2 } : undefined,
        ]}
      />
    </View>
  </View>
);

/** The half star has no natural height, because its two halves are positioned absolutely. */
const styles = StyleSheet.create({ height: { minHeight: 21 } });

export type ReviewIndicatorProps = Pick<
  ViewProps,
  'accessibilityHint' | 'accessibilityLabel' | 'accessibilityRole' | 'accessible'
> & {
  /** Without a rating, there are no stars. */
  value?: number;
  /** The total number of stars. */
  base?: number;
  itemSize?: number;
  itemColor?: ColorValue;
  emptyColor?: ColorValue;
  /** Outlines the empty stars instead of filling them with `emptyColor`. */
  emptyStar?: boolean;
  renderFullStar?: () => ReactNode;
  renderHalfStar?: () => ReactNode;
  renderEmptyStar?: () => ReactNode;
  style?: StyleProp<ViewStyle>;
  dataSet?: Record<string, string>;
};

const repeat = (count: number, star: ReactNode, render?: () => ReactNode) =>
  Array.from({ length: count }, (_, position) => (
    // biome-ignore lint/suspicious/noArrayIndexKey: stars are identified by their position.
    <Fragment key={position}>{render ? render() : star}</Fragment>
  ));

/** A rating in stars. Screen readers treat it as one image. */
export function ReviewIndicator({
  accessibilityLabel,
  accessibilityRole = 'image',
  accessible = true,
  base,
  emptyColor,
  emptyStar,
  itemColor,
  itemSize,
  renderEmptyStar,
  renderFullStar,
  renderHalfStar,
  style,
  value,
  ...viewProps
}: ReviewIndicatorProps) {
  const { empty, full, hasHalf } = countStars(value, base);
  const size = itemSize ? { fontSize: itemSize, height: itemSize * 1.2, width: itemSize } : undefined;
  const fullStarProps = { style: [size, itemColor ? { color: itemColor } : undefined] };
  const emptyStarProps = {
    isOutline: emptyStar === true,
    style: [size, sharedStyles.emptyStar, emptyColor ? { color: emptyColor } : undefined],
  };
  const label = Number.isFinite(value)
    ? `${value}${kitI18n.string(translationKeys.tarvik.reviews.indicatorDefault)}`
    : undefined;
  return (
    <View
      accessibilityLabel={accessibilityLabel ?? label}
      accessibilityRole={accessibilityRole}
      accessible={accessible}
      style={[sharedStyles.container, style]}
      {...viewProps}
    >
      {repeat(full, <Star {...fullStarProps} />, renderFullStar)}
      {hasHalf &&
        (renderHalfStar ? (
          renderHalfStar()
        ) : (
          <HalfStar empty={emptyStarProps} full={fullStarProps} itemSize={itemSize} />
        ))}
      {repeat(empty, <Star {...emptyStarProps} />, renderEmptyStar)}
    </View>
  );
}
