import type { ImageSourcePropType, ImageStyle, StyleProp, ViewProps } from 'react-native';

export type PictureSize = { width: number; height: number };

/** An image view that keeps the pictures it has loaded. */
export type CachedImageProps = Omit<ViewProps, 'children' | 'style'> & {
  source: ImageSourcePropType;
  style?: StyleProp<ImageStyle>;
  resizeMode?: 'center' | 'contain' | 'cover' | 'stretch';
  /** Gets the size of the loaded picture itself, not that of the view. */
  onLoad?: (picture: PictureSize) => void;
  onError?: () => void;
};
