import type { ImageRequireSource, ImageStyle, ImageURISource, StyleProp, ViewProps } from 'react-native';
import type { ResizeMode } from './resizeMode';

export type ImageSize = { width: number; height: number };

/** An image from a URL, or one that is bundled with the app. */
export type ImageSource = ImageURISource | ImageRequireSource;

/** An image view that caches its images. Only its style determines its size. */
export type CachedImageProps = Omit<ViewProps, 'children' | 'style'> & {
  /** Without a source, only the placeholder is shown. */
  source?: ImageSource;
  style?: StyleProp<ImageStyle>;
  /** Shown until the image has loaded, such as a smaller copy of it. */
  placeholder?: ImageSource;
  /** For a view that is recycled in a list: when the key changes, the old image disappears at once. */
  recyclingKey?: string;
  /** "cover" by default. */
  resizeMode?: ResizeMode;
  /** Called with the size of the image itself, not that of the view. */
  onLoad?: (image: ImageSize) => void;
  onError?: () => void;
};
