import type { ImageSourcePropType, StyleProp, ViewStyle } from 'react-native';

/** An image, whole at first, that two fingers enlarge up to four times and one finger moves around. */
export type ZoomableImageProps = { source: ImageSourcePropType; style?: StyleProp<ViewStyle> };
