import type { PropsWithChildren, Ref, RefObject } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';

export type PlaceProps = { ref: Ref<View>; style?: StyleProp<ViewStyle> };

export type ScrolledPlaceProps = PropsWithChildren<{
  /** For `ReadAt`. */
  ref: Ref<View>;
}>;

export type ReadAtProps = PropsWithChildren<{
  /** A `ReadingPlace`, or a whole part of the screen after which this one is read. */
  place: RefObject<View | null>;
  style?: StyleProp<ViewStyle>;
}>;
