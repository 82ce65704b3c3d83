import type { ContentRecord } from '@framework/engagement/records';
import { addInsets } from '@framework/engagement/render/insets';
import type { StyleProp, ViewStyle } from 'react-native';

export type LayoutRecord = ContentRecord & {
  readonly containerStyle?: ViewStyle;
  readonly cardContainerStyle?: StyleProp<ViewStyle>;
};

/** What a renderer gives to its blocks, and they to those that they draw themselves. */
const SHARED = [
  'api',
  'bgPadding',
  'createEnvironment',
  'dynamicData',
  'feedType',
  'handleAttributeChange',
  'handleBackPress',
  'handleDeepLink',
  'handleNavigateToPost',
  'name',
  'plausibleService',
  'portalComponents',
  'postId',
];

/** What the blocks inside a layout block get over their own fields. */
export const getNestedProps = (layout: LayoutRecord): ContentRecord => ({
  ...Object.fromEntries(SHARED.map((name) => [name, layout[name]])),
  cardContainerStyle: addInsets(layout.containerStyle, layout.cardContainerStyle),
});
