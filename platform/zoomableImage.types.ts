import type { StyleProp, ViewStyle } from 'react-native';
import type { PictureSource } from './cachedImage.types';

/** An image, whole at first, that two fingers enlarge up to four times and one finger moves around. */
export type ZoomableImageProps = { source: PictureSource; style?: StyleProp<ViewStyle> };
