import { stillBlocksBut } from '@framework/engagement/blocks/registry';
import type { EngagementBlock } from '@framework/engagement/records';
import { drawBlocks } from '@framework/engagement/render/drawBlock';
import { addInsets, getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { toPlace } from '@framework/engagement/render/placement';
import { type ColorValue, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

export type OverlayRecord = {
  enabled?: boolean;
  items?: readonly EngagementBlock[];
  options?: {
    verticalAlignment?: string;
    horizontalAlignment?: string;
    verticalDistanceFromEdge?: number | string;
    horizontalLeftDistanceFromEdge?: number | string;
    horizontalRightDistanceFromEdge?: number | string;
    backgroundColor?: ColorValue;
    padding?: number | string;
    fullWidth?: boolean;
  };
};

type Props = {
  overlay: OverlayRecord;
  /** The width around the picture that the texts lie on. */
  parentWidth?: number | string;
  containerStyle?: StyleProp<ViewStyle>;
  cardContainerStyle?: StyleProp<ViewStyle>;
  isReel?: boolean;
};

/** The kinds of block that may lie on a picture. */
export const overlayBlocks = stillBlocksBut('ImageWithOverlay');

/** Blocks in a box on a picture. */
export function TextOverlay({ isReel, overlay, parentWidth, ...around }: Props) {
  const { items, options = {} } = overlay;
  const containerStyle = StyleSheet.flatten(around.containerStyle);
  const left = toNumber(options.horizontalLeftDistanceFromEdge);
  const right = toNumber(options.horizontalRightDistanceFromEdge);
  const edge = options.verticalAlignment === 'bottom' ? 'marginBottom' : 'marginTop';
  const place: ViewStyle = {
    alignItems: toPlace(options.horizontalAlignment),
    justifyContent: toPlace(options.verticalAlignment),
    marginLeft: left,
    marginRight: right,
    [edge]: toNumber(options.verticalDistanceFromEdge),
  };
  const box: ViewStyle = {
    backgroundColor: options.backgroundColor,
    maxWidth: '100%',
    padding: toNumber(options.padding),
    width: options.fullWidth ? '100%' : undefined,
  };
  const getProps = () => ({
    ...(parentWidth && {
      parentWidth: toNumber(parentWidth) - getHorizontalInsets(containerStyle) - left - right,
    }),
    cardContainerStyle: addInsets(containerStyle, StyleSheet.flatten(around.cardContainerStyle)),
    isReel: Boolean(isReel),
  });
  return (
    <View style={[styles.place, place]}>
      <View style={box}>{drawBlocks(overlayBlocks, items, getProps)}</View>
    </View>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
