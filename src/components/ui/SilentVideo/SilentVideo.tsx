import { InSight } from '@framework/ui-kit/state/InSight';
import { Video } from '@platform/media/video';
import type { VideoProps } from '@platform/media/video.types';
import { use } from 'react';
import { useReducedMotion } from 'react-native-reanimated';

/**
 * A video in place of a picture: without sound, in a loop, and standing still under another screen, or on a device that
 * asks for less motion.
 */
export function SilentVideo(props: VideoProps) {
  const isCalm = useReducedMotion();
  return <Video muted paused={isCalm || !use(InSight)} repeat resizeMode="cover" {...props} />;
}
