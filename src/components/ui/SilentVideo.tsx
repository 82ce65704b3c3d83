import { useInView } from '@framework/ui-kit/state/useInView';
import { Video } from '@platform/media/video';
import type { VideoProps } from '@platform/media/video.types';
import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';

/**
 * A video in place of an image: muted, in a loop, and paused while it isn't visible, or by default if the device's
 * setting is to reduce motion.
 */
export function SilentVideo({ paused, style, ...props }: VideoProps) {
  const prefersReducedMotion = useReducedMotion();
  const container = useRef<View>(null);
  const isInView = useInView(() => container.current);
  return (
    <View ref={container} style={style}>
      <Video
        muted
        paused={(paused ?? prefersReducedMotion) || !isInView}
        repeat
        resizeMode="cover"
        {...props}
        style={StyleSheet.absoluteFill}
      />
    </View>
  );
}
