import type { Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';
import type { ResizeMode } from './resizeMode';

export type VideoHandle = {
  seekTo: (seconds: number) => void;
  /** Enters fullscreen, with the platform's own controls. */
  enterFullscreen: () => void;
};

/** The position and the duration of the video, in seconds. */
type VideoProgress = { currentTime: number; duration: number };

/** A video player. It is silent while the device is muted. */
export type VideoProps = {
  ref?: Ref<VideoHandle>;
  source: { uri: string };
  /** Shows controls for pause, seeking and fullscreen. */
  hasControls?: boolean;
  muted?: boolean;
  /** Doesn't interrupt music from other apps. Muted videos never do. */
  mixWithOthers?: boolean;
  paused?: boolean;
  /** Starts again at the end. */
  repeat?: boolean;
  /** "contain" by default. */
  resizeMode?: ResizeMode;
  /**
   * Called if the video can't be loaded, or if a browser doesn't let it start by itself. Not called while it is paused:
   * it is loaded again when it should play.
   */
  onError?: (error: Error) => void;
  /** Called at the end, but not for a repeated video. To play again, it starts from the beginning. */
  onEnd?: () => void;
  onFullscreenChange?: (isFullscreen: boolean) => void;
  /** Called when the video has loaded, and at least once a second while it plays. */
  onProgress?: (progress: VideoProgress) => void;
  style?: StyleProp<ViewStyle>;
};
