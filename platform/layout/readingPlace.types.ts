import type { PropsWithChildren, Ref, RefObject } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';

export type PlaceProps = { ref: Ref<View>; style?: StyleProp<ViewStyle> };

export type ScrolledPlaceProps = PropsWithChildren<{
  /** To pass to `ReadAt`. */
  ref: Ref<View>;
}>;

export type ReadAtProps = PropsWithChildren<{
  /** A `ReadingPlace`, or any other view after which the children are read. */
  place: RefObject<View | null>;
  style?: StyleProp<ViewStyle>;
}>;
