import type { ContentRecord } from '@framework/engagement/records';
import { addInsets } from '@framework/engagement/render/insets';
import type { StyleProp, ViewStyle } from 'react-native';

export type LayoutRecord = ContentRecord & {
  readonly containerStyle?: ViewStyle;
  readonly cardContainerStyle?: StyleProp<ViewStyle>;
};

/** The props that a renderer gives to its blocks, and that layout blocks pass on to the blocks inside them. */
const SHARED = [
  'api',
  'bgPadding',
  'feedType',
  'handleAttributeChange',
  'name',
  'plausibleService',
  'postId',
];

/** The props that a layout block gives to the blocks inside it, in place of their own fields. */
export const getNestedProps = (layout: LayoutRecord): ContentRecord => ({
  ...Object.fromEntries(SHARED.map((name) => [name, layout[name]])),
  cardContainerStyle: addInsets(layout.containerStyle, layout.cardContainerStyle),
});
