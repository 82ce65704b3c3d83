import type { ImageRequireSource, ImageStyle, ImageURISource, StyleProp, ViewProps } from 'react-native';

export type PictureSize = { width: number; height: number };

/** A picture given by its address, or one that comes with the app. */
export type PictureSource = ImageURISource | ImageRequireSource;

/** An image view that keeps the pictures it has loaded. Its size comes from its style alone. */
export type CachedImageProps = Omit<ViewProps, 'children' | 'style'> & {
  source: PictureSource;
  style?: StyleProp<ImageStyle>;
  /** Shown until the picture is there: a smaller copy of it, say. */
  placeholder?: PictureSource;
  /** In a view that is used again, for another thing: what was shown goes at once. */
  recyclingKey?: string;
  resizeMode?: 'contain' | 'cover';
  /** Gets the size of the loaded picture itself, not that of the view. */
  onLoad?: (picture: PictureSize) => void;
  onError?: () => void;
};
