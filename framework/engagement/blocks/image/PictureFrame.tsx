import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** Without a style there is no box, and the picture lies directly in the view around it. */
  style?: StyleProp<ViewStyle>;
}>;

/** The box that a picture or a film fills. */
export const PictureFrame = ({ children, style }: Props) =>
  style ? <View style={style}>{children}</View> : children;

/** The style with which a picture fills its frame. A ratio, width to height, gives it its height. */
export const fillFrame = (ratio?: number) =>
  ({
    alignSelf: 'stretch',
    width: 'auto',
    ...(ratio && { aspectRatio: ratio, height: 'auto' as const }),
  }) as const;
