import { getInnerHeight, toPoints } from '@framework/engagement/render/insets';
import { growFromWords, WITHIN_BOX } from '@framework/engagement/render/placement';
import { readEntries } from '@framework/guards/readers';
import type { FunctionComponent } from 'react';
import { View, type ViewStyle } from 'react-native';

type Placed = {
  readonly cardContainerStyle?: ViewStyle;
  readonly containerStyle?: ViewStyle;
  readonly fromComponentRow?: boolean;
};

export type PlaceOptions = {
  /** The block may be as high as a page, if it doesn't lie in another one. */
  mayFillPage: boolean;
};

/** Whether part of a style speaks of what is around the block: as a share of it, by "auto", or by what lies over what. */
const isOfPlace = (name: string, value: unknown) =>
  name === 'zIndex' || (typeof value === 'string' && /^margin|^(?:m\w+W|w)idth$/.test(name));

/**
 * Puts a block where its `containerStyle` says. Its margins lie within its place, so that with them it is never wider than
 * its room. In a row, blocks share the room by their own rules.
 */
export const withPlace = <P extends object>(Block: FunctionComponent<P>, options?: PlaceOptions) =>
  function Place(props: P & Placed) {
    const { cardContainerStyle, containerStyle, fromComponentRow } = props;
    const fillsPage = options?.mayFillPage && !cardContainerStyle && !containerStyle?.alignSelf;
    if (!containerStyle || fillsPage) return <Block {...props} />;
    const room = getInnerHeight(cardContainerStyle);
    const style: ViewStyle = readEntries(containerStyle, (name, value) =>
      /^(?:minH|h)eight$/.test(name) ? toPoints(value, room) : value,
    );
    const { alignSelf, flex, flexBasis, flexGrow = flex, flexShrink, position, ...others } = style;
    const isInRow = fromComponentRow || String(cardContainerStyle?.flexDirection).startsWith('row');
    if (isInRow || position) return <Block {...props} containerStyle={style} />;
    // Only a card has a least height to share out: in other boxes, blocks lie in a view of their own.
    const isStretched = !alignSelf && !cardContainerStyle?.alignSelf;
    if (flexGrow && cardContainerStyle?.minHeight && isStretched)
      return <Block {...props} containerStyle={growFromWords(style)} />;
    // Elsewhere a block keeps the rest free: on a phone, it would grow over what is below the box.
    const keepsRest = flexGrow && !cardContainerStyle?.justifyContent;
    const place = readEntries(others, (name, value) => (isOfPlace(name, value) ? value : undefined));
    const look = readEntries(others, (name, value) => (isOfPlace(name, value) ? undefined : value));
    return (
      <View style={[WITHIN_BOX, { alignSelf, marginBottom: keepsRest ? 'auto' : undefined }, place]}>
        <Block {...props} containerStyle={alignSelf ? { ...look, alignSelf: 'stretch' } : look} />
      </View>
    );
  };
