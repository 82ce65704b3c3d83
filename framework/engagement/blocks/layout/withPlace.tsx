import { getInnerHeight, toPoints } from '@framework/engagement/render/insets';
import { FILLING, growFromText, WITHIN_BOX } from '@framework/engagement/render/placement';
import { readEntries } from '@framework/guards/readers';
import type { FunctionComponent } from 'react';
import { View, type ViewStyle } from 'react-native';
import { isInRow } from './yielding';

type Placed = {
  readonly cardContainerStyle?: ViewStyle;
  readonly containerStyle?: ViewStyle;
  readonly fromComponentRow?: boolean;
};

export type PlaceOptions = {
  /** The block may be as high as a page, if it doesn't lie in another one. */
  mayFillPage: boolean;
};

/**
 * Whether part of a style speaks of what is around the block. Margins do by "auto", or if the block's own width leaves room
 * for them.
 */
const isOfPlace = (name: string, value: unknown, width: unknown) =>
  /^(?:alignSelf|(?:m\w+W|w)idth|zIndex)$/.test(name) ||
  (name.startsWith('margin') && (typeof value === 'string' || (width !== undefined && width !== '100%')));

/** Whether a block stands at a place of its own in its box: by its alignment, or by a margin that takes the rest of the room. */
const isAligned = ({ alignSelf, ...style }: ViewStyle = {}) =>
  Boolean(alignSelf) ||
  Object.entries(style).some(
    ([name, value]) => value === 'auto' && /^margin(?!Top|Bottom|Vertical)/.test(name),
  );

/**
 * Puts a block where its `containerStyle` says. Without a width of its own, it has room for its margins. In a row, blocks
 * share the room by their own rules.
 */
export const withPlace = <P extends object>(Block: FunctionComponent<P>, options?: PlaceOptions) =>
  function Place(props: P & Placed) {
    const { cardContainerStyle, containerStyle } = props;
    const hasPlace = isAligned(containerStyle);
    const fillsPage = options?.mayFillPage && !cardContainerStyle && !hasPlace;
    if (!containerStyle || fillsPage) return <Block {...props} />;
    const room = getInnerHeight(cardContainerStyle);
    const style: ViewStyle = readEntries(containerStyle, (name, value) =>
      /^(?:minH|h)eight$/.test(name) ? toPoints(value, room) : value,
    );
    const { flex, flexBasis, flexGrow = flex, flexShrink, position, ...others } = style;
    if (isInRow(props) || position) return <Block {...props} containerStyle={style} />;
    // Only a card has a least height to share out: in other boxes, blocks lie in a view of their own.
    const isStretched = !hasPlace && !cardContainerStyle?.alignSelf;
    if (flexGrow && cardContainerStyle?.minHeight && isStretched)
      return <Block {...props} containerStyle={growFromText(style)} />;
    // Elsewhere a block keeps the rest free: on a phone, it would grow over what is below the box.
    const keepsRest = flexGrow && !cardContainerStyle?.justifyContent;
    const { width } = others;
    const place = readEntries(others, (name, value) => (isOfPlace(name, value, width) ? value : undefined));
    const look = readEntries(others, (name, value) => (isOfPlace(name, value, width) ? undefined : value));
    const placed = (
      <View style={[WITHIN_BOX, { marginBottom: keepsRest ? 'auto' : undefined }, place]}>
        <Block
          {...props}
          containerStyle={hasPlace && width === undefined ? { ...look, alignSelf: 'stretch' } : look}
        />
      </View>
    );
    // A box whose content stands at its start may be only as wide as that: nothing could stand elsewhere in it.
    const needsWidth = hasPlace && cardContainerStyle?.alignItems === 'flex-start';
    return needsWidth ? <View style={FILLING}>{placed}</View> : placed;
  };
