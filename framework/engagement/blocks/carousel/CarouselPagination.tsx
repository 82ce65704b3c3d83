import { getSideInsets, toNumber } from '@framework/engagement/render/insets';
import { PageIndicator } from '@framework/ui-kit/PageIndicator/PageIndicator';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { DotsRecord } from './CarouselRecord';

type Props = {
  /** The active slide, counted from 1. */
  currentItem: number;
  count: number;
  pagination?: DotsRecord;
  /** The carousel's style. The dots are centered on its full width, insets included. */
  containerStyle?: StyleProp<ViewStyle>;
};

/** The default opacity of inactive dots. */
const INACTIVE_OPACITY = 0.5;

/** A dot for each slide, below the slides or on top of them. */
export function CarouselPagination({ currentItem, containerStyle, count, pagination }: Props) {
  if (!pagination || count === 0) return null;
  const { dotColor, inactiveDotColor = dotColor, inactiveDotOpacity, inactiveDotScale } = pagination;
  const size = toNumber(pagination.dotSize);
  const offset = toNumber(pagination.positionOffset);
  const { left, right } = getSideInsets(StyleSheet.flatten(containerStyle));
  return (
    <View
      aria-hidden
      pointerEvents="none"
      style={{
        marginLeft: -left,
        marginRight: -right,
        marginTop: pagination.position === 'default' ? offset : -size - offset,
        padding: 10,
      }}
    >
      <PageIndicator
        currentIndex={currentItem - 1}
        dotActiveStyle={{ backgroundColor: dotColor, opacity: 1, transform: [{ scale: 1 }] }}
        dotStyle={{
          backgroundColor: inactiveDotColor,
          borderRadius: Math.round(size / 2),
          height: size,
          margin: 0,
          marginHorizontal: toNumber(pagination.dotSpacing),
          opacity: toNumber(inactiveDotOpacity ?? INACTIVE_OPACITY),
          transform: [{ scale: toNumber(inactiveDotScale ?? 1) }],
          width: size,
        }}
        itemsCount={count}
      />
    </View>
  );
}
