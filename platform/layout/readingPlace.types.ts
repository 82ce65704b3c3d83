import type { PropsWithChildren, Ref, RefObject } from 'react';
import type { StyleProp, View, ViewStyle } from 'react-native';

export type PlaceProps = { ref: Ref<View> };

export type ReadAtProps = PropsWithChildren<{ place: RefObject<View | null>; style?: StyleProp<ViewStyle> }>;
