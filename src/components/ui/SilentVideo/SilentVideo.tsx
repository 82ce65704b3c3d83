import { Video } from '@platform/media/video';
import type { VideoProps } from '@platform/media/video.types';
import { useReducedMotion } from 'react-native-reanimated';

/** A video in place of a picture: without sound, in a loop, and standing still on a device that asks for less motion. */
export const SilentVideo = (props: VideoProps) => (
  <Video muted paused={useReducedMotion()} repeat resizeMode="cover" {...props} />
);
