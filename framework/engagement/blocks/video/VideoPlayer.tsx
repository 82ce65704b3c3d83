import { translate } from '@framework/engagement/feedHandlers';
import { PressContext } from '@framework/engagement/render/contexts';
import { useInView } from '@framework/ui-kit/state/useInView';
import { Pressable } from '@platform/controls/pressable';
import { Video } from '@platform/media/video';
import type { VideoHandle, VideoProps } from '@platform/media/video.types';
import { useContext, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { PlayIcon } from './PlayButton';

type Props = Pick<VideoProps, 'muted' | 'repeat' | 'resizeMode'> & {
  url: string;
  autoPlay: boolean;
  /** The video is in a card that is pressed as a whole. */
  isPartOfCard: boolean;
  /** Doesn't interrupt music from other apps. */
  disableFocus?: boolean;
  /** Enters full screen on press. */
  fullscreen?: boolean;
};

/**
 * A video that plays while it is visible. With reduced motion, it starts only on press. A press pauses it, resumes it,
 * replays it after its end, or retries if it failed to load.
 */
export function VideoPlayer(props: Props) {
  const { url, autoPlay, disableFocus, fullscreen, isPartOfCard, muted, repeat, resizeMode } = props;
  const prefersReducedMotion = useReducedMotion();
  const isPartOfStory = useContext(PressContext) !== undefined;
  const [isPaused, setPaused] = useState(!autoPlay || prefersReducedMotion);
  const container = useRef<View>(null);
  const isInView = useInView(() => container.current);
  const player = useRef<VideoHandle>(null);
  /**
   * Whether a press anywhere on the video controls it. Otherwise only the play button does, and other presses go to the
   * card or the story.
   */
  const isPressable = !isPartOfStory && !(autoPlay && isPartOfCard);
  const press = () => (fullscreen ? player.current?.enterFullscreen() : setPaused(!isPaused));
  return (
    <View ref={container} style={styles.background}>
      <Video
        mixWithOthers={disableFocus ?? true}
        muted={muted}
        onEnd={() => setPaused(true)}
        onError={() => setPaused(true)}
        onFullscreenChange={(isFullscreen) => fullscreen && setPaused(!isFullscreen)}
        paused={isPaused || !isInView}
        ref={player}
        repeat={repeat}
        resizeMode={resizeMode ?? 'cover'}
        source={{ uri: url }}
        style={StyleSheet.absoluteFill}
      />
      {(isPressable || isPaused) && (
        <Pressable
          accessibilityLabel={translate(isPaused ? 'play' : 'pause')}
          accessibilityRole="button"
          activeOpacity={1}
          onPress={press}
          style={isPressable && styles.cover}
        >
          {isPaused && <PlayIcon />}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // The gray is visible until the first frame has loaded.
  background: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#eee',
    justifyContent: 'center',
  },
});
