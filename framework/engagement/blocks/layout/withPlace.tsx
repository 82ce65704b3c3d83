import { getInnerHeight, toPoints } from '@framework/engagement/render/insets';
import { WITHIN_BOX } from '@framework/engagement/render/placement';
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
    const { alignSelf, flex, flexBasis, flexGrow = flex, flexShrink, position, ...look } = style;
    if (fromComponentRow || position) return <Block {...props} containerStyle={style} />;
    // A block that wants the rest of a box's height keeps it free: on a phone, it would grow over what is below the box.
    const keepsRest = flexGrow && !cardContainerStyle?.justifyContent;
    return (
      <View style={[WITHIN_BOX, { alignSelf, marginBottom: keepsRest ? 'auto' : undefined }]}>
        <Block {...props} containerStyle={alignSelf ? { ...look, alignSelf: 'stretch' } : look} />
      </View>
    );
  };
