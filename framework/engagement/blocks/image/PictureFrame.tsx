import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** Without one, the picture lies in whatever is around it. */ style?: StyleProp<ViewStyle>;
}>;

/** The box that a picture or a film fills. */
export const PictureFrame = ({ children, style }: Props) =>
  style ? <View style={style}>{children}</View> : children;

/** For what lies in a frame, over its own style; by its ratio, width to height, if it has one. */
export const fillFrame = (ratio?: number) =>
  ({
    alignSelf: 'stretch',
    width: 'auto',
    ...(ratio && { aspectRatio: ratio, height: 'auto' as const }),
  }) as const;
