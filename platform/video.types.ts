import type { StyleProp, ViewStyle } from 'react-native';

/** A video player. It keeps silent when the device is set to silent. */
export type VideoProps = {
  source: { uri: string };
  /** Lets the shopper stop it, look further on, and fill the screen with it. */
  hasControls?: boolean;
  muted?: boolean;
  paused?: boolean;
  /** Starts again at the end. */
  repeat?: boolean;
  resizeMode?: 'contain' | 'cover';
  onError?: (error: Error) => void;
  style?: StyleProp<ViewStyle>;
};
