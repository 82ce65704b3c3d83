import type { StyleProp, ViewStyle } from 'react-native';

/** A video player without controls. It keeps silent when the device is set to silent. */
export type VideoProps = {
  source: { uri: string };
  muted?: boolean;
  paused?: boolean;
  /** Starts again at the end. */
  repeat?: boolean;
  resizeMode?: 'contain' | 'cover';
  style?: StyleProp<ViewStyle>;
};
