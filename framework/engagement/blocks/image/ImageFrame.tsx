import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** Without a style there is no box, and the image lies directly in the view around it. */
  style?: StyleProp<ViewStyle>;
}>;

/** The box that an image or a video fills. */
export const ImageFrame = ({ children, style }: Props) =>
  style ? <View style={style}>{children}</View> : children;

/** The style with which an image fills its frame. A ratio, width to height, gives it its height. */
export const fillFrame = (ratio?: number) =>
  ({
    alignSelf: 'stretch',
    width: 'auto',
    ...(ratio && { aspectRatio: ratio, height: 'auto' as const }),
  }) as const;
