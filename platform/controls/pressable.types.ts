import type { ReactNode, Ref } from 'react';
import type { StyleProp, PressableProps as ToolkitProps, View, ViewStyle } from 'react-native';

export type PressableProps = Omit<ToolkitProps, 'children' | 'style'> & {
  /** False for an area that screen readers and the Tab key skip. */
  accessible?: boolean;
  /** The opacity while pressed. 1 is for areas that should not change, such as the background behind a sheet. */
  activeOpacity?: number;
  children?: ReactNode;
  ref?: Ref<View>;
  style?: StyleProp<ViewStyle>;
};
