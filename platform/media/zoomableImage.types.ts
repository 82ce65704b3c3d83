import type { StyleProp, ViewStyle } from 'react-native';
import type { PictureSource } from './cachedImage.types';

/** An image that two fingers enlarge up to four times, and one finger then moves. */
export type ZoomableImageProps = {
  source: PictureSource;
  /** Shown until the picture has loaded. */
  placeholder?: PictureSource;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onError?: () => void;
  /** Called when the image is enlarged, and when it is whole again. */
  onEnlarged?: (isEnlarged: boolean) => void;
};
