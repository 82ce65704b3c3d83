import type { PropsWithChildren, Ref, RefObject } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';

export type ReadingAnchorProps = { ref: Ref<View>; style?: StyleProp<ViewStyle> };

/** The children are a copy of a fixed bar's button, for screen readers on phones. */
export type ScrolledReadingAnchorProps = PropsWithChildren<{
  /** To pass to `ReadAfter`. */
  ref: Ref<View>;
}>;

export type ReadAfterProps = PropsWithChildren<{
  /** A `ReadingAnchor`, or any other view after which the Tab key and a screen reader reach the children. */
  anchor: RefObject<View | null>;
  style?: StyleProp<ViewStyle>;
}>;
