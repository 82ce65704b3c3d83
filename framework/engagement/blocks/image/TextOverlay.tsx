import type { GivenProps } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { stillBlocksBut } from '@framework/engagement/blocks/registry';
import { addInsets, getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { toPlace } from '@framework/engagement/render/placement';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { boolean, fieldsOf, number, type Read, text } from '@framework/guards/readers';
import { StyleSheet, View, type ViewStyle } from 'react-native';

export const overlay = fieldsOf({
  enabled: boolean,
  items: blocks,
  options: fieldsOf({
    verticalAlignment: text,
    horizontalAlignment: text,
    verticalDistanceFromEdge: number,
    /** Stays free at the foot of the image, wherever the texts stand: something else lies there. */
    coveredHeight: number,
    horizontalLeftDistanceFromEdge: number,
    horizontalRightDistanceFromEdge: number,
    backgroundColor: text,
    padding: number,
    fullWidth: boolean,
  }),
});

type Props = Pick<GivenProps, 'cardContainerStyle' | 'isReel' | 'parentWidth'> & {
  overlay: Read<typeof overlay>;
  containerStyle?: ViewStyle;
};

/** The kinds of block that may lie on an image. */
export const overlayBlocks = stillBlocksBut('ImageWithOverlay');

/** Blocks in a box on an image. */
export function TextOverlay({ isReel, overlay, parentWidth, ...around }: Props) {
  const { items, options = {} } = overlay;
  const containerStyle = StyleSheet.flatten(around.containerStyle);
  const left = toNumber(options.horizontalLeftDistanceFromEdge);
  const right = toNumber(options.horizontalRightDistanceFromEdge);
  const distance = toNumber(options.verticalDistanceFromEdge);
  const isAtFoot = options.verticalAlignment === 'bottom';
  const place: ViewStyle = {
    alignItems: toPlace(options.horizontalAlignment),
    justifyContent: toPlace(options.verticalAlignment),
    marginBottom: toNumber(options.coveredHeight) + (isAtFoot ? distance : 0),
    marginLeft: left,
    marginRight: right,
    marginTop: isAtFoot ? 0 : distance,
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
      <View style={box}>{renderBlockList(overlayBlocks, items, getProps)}</View>
    </View>
  );
}

const styles = StyleSheet.create({ place: { flex: 1 } });
