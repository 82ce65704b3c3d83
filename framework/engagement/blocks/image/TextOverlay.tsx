import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { blocks } from '@framework/engagement/blocks/fields';
import { staticBlocksExcept } from '@framework/engagement/blocks/registry';
import { addInsets, getHorizontalInsets, toNumber } from '@framework/engagement/render/insets';
import { toFlexAlignment } from '@framework/engagement/render/placement';
import { renderBlockList } from '@framework/engagement/render/renderBlock';
import { fieldsOf, type Read, readBoolean, readNumber, readText } from '@framework/guards/readers';
import { StyleSheet, View, type ViewStyle } from 'react-native';

export const overlay = fieldsOf({
  enabled: readBoolean,
  items: blocks,
  options: fieldsOf({
    verticalAlignment: readText,
    horizontalAlignment: readText,
    verticalDistanceFromEdge: readNumber,
    /** Space at the bottom of the image that is covered by something else, and stays free for any alignment. */
    coveredHeight: readNumber,
    horizontalLeftDistanceFromEdge: readNumber,
    horizontalRightDistanceFromEdge: readNumber,
    backgroundColor: readText,
    padding: readNumber,
    fullWidth: readBoolean,
  }),
});

type Props = Pick<CommonBlockProps, 'cardContainerStyle' | 'isReel' | 'parentWidth'> & {
  overlay: Read<typeof overlay>;
  containerStyle?: ViewStyle;
};

/** The block types allowed on an image. */
export const overlayBlocks = staticBlocksExcept('ImageWithOverlay');

/** Blocks in a box on an image. */
export function TextOverlay({ cardContainerStyle, containerStyle, isReel, overlay, parentWidth }: Props) {
  const { items, options = {} } = overlay;
  const left = toNumber(options.horizontalLeftDistanceFromEdge);
  const right = toNumber(options.horizontalRightDistanceFromEdge);
  const distance = toNumber(options.verticalDistanceFromEdge);
  const isAtBottom = options.verticalAlignment === 'bottom';
  const layoutStyle: ViewStyle = {
    alignItems: toFlexAlignment(options.horizontalAlignment),
    justifyContent: toFlexAlignment(options.verticalAlignment),
    marginBottom: toNumber(options.coveredHeight) + (isAtBottom ? distance : 0),
    marginLeft: left,
    marginRight: right,
    marginTop: isAtBottom ? 0 : distance,
  };
  const boxStyle: ViewStyle = {
    backgroundColor: options.backgroundColor,
    maxWidth: '100%',
    padding: toNumber(options.padding),
    width: options.fullWidth ? '100%' : undefined,
  };
  const getProps = () => ({
    ...(parentWidth && {
      parentWidth: toNumber(parentWidth) - getHorizontalInsets(containerStyle) - left - right,
    }),
    cardContainerStyle: addInsets(containerStyle, cardContainerStyle),
    isReel: Boolean(isReel),
  });
  return (
    <View style={[styles.container, layoutStyle]}>
      <View style={boxStyle}>{renderBlockList(overlayBlocks, items, getProps)}</View>
    </View>
  );
}

const styles = StyleSheet.create({ container: { flex: 1 } });
