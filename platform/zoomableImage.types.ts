import type { StyleProp, ViewStyle } from 'react-native';
import type { PictureSource } from './cachedImage.types';

/** An image, whole at first, that two fingers enlarge up to four times and one finger moves around. */
export type ZoomableImageProps = {
  source: PictureSource;
  /** Shown until the picture is there. */
  placeholder?: PictureSource;
  style?: StyleProp<ViewStyle>;
  onLoad?: () => void;
  onError?: () => void;
  /** Told when it is no longer whole, and when it is again: a finger moves around an enlarged one. */
  onEnlarged?: (isEnlarged: boolean) => void;
};
