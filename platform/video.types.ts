import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

export type VideoHandle = {
  seekTo: (seconds: number) => void;
  /** Fills the screen, with the platform's own controls. */
  enterFullscreen: () => void;
};

/** In seconds. */
export type VideoProgress = { currentTime: number; duration: number };

/** A video player. It keeps silent when the device is set to silent. */
export type VideoProps = {
  ref?: Ref<VideoHandle>;
  source: { uri: string };
  /** Lets the shopper stop it, look further on, and fill the screen with it. */
  hasControls?: boolean;
  muted?: boolean;
  /** Plays along with the music that the shopper listens to, as a silent video always does. */
  keepsMusic?: boolean;
  paused?: boolean;
  /** Starts again at the end. */
  repeat?: boolean;
  resizeMode?: 'contain' | 'cover';
  onError?: (error: Error) => void;
  /** The platform plays it only once the shopper has asked for it. */
  onRefused?: () => void;
  /** Not of one that repeats. Asked to go on, it then begins anew. */
  onEnd?: () => void;
  onFullscreenChange?: (isFullscreen: boolean) => void;
  /** When it has loaded, and at least once a second while it plays. */
  onProgress?: (progress: VideoProgress) => void;
  style?: StyleProp<ViewStyle>;
};
