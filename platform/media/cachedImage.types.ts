import type { ImageRequireSource, ImageStyle, ImageURISource, StyleProp, ViewProps } from 'react-native';
import type { ResizeMode } from './resizeMode';

export type PictureSize = { width: number; height: number };

/** A picture from an address, or one that is part of the app. */
export type PictureSource = ImageURISource | ImageRequireSource;

/** An image view that caches its pictures. Only its style decides its size. */
export type CachedImageProps = Omit<ViewProps, 'children' | 'style'> & {
  /** Without one, only the placeholder is drawn. */
  source?: PictureSource;
  style?: StyleProp<ImageStyle>;
  /** Shown until the picture has loaded, such as a smaller copy of it. */
  placeholder?: PictureSource;
  /** For a view that is reused in a list: when the key changes, the old picture disappears at once. */
  recyclingKey?: string;
  /** By default "cover". */
  resizeMode?: ResizeMode;
  /** Called with the size of the picture itself, not that of the view. */
  onLoad?: (picture: PictureSize) => void;
  onError?: () => void;
};
