import type { PropsWithChildren } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';

type Props = PropsWithChildren<{
  /** Without a style, the image is rendered directly in the parent. */
  style?: StyleProp<ViewStyle>;
}>;

/** The box that an image or video fills. */
export const ImageFrame = ({ children, style }: Props) =>
  style ? <View style={style}>{children}</View> : children;

/** Returns the style of an image that fills its frame. Its height follows from the ratio (width / height). */
export const fillFrame = (ratio?: number) =>
  ({
    alignSelf: 'stretch',
    width: 'auto',
    ...(ratio && { aspectRatio: ratio, height: 'auto' as const }),
  }) as const;
