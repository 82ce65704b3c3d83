import { PressContext } from '@framework/engagement/render/contexts';
import { translate } from '@framework/engagement/render/translations';
import { useInView } from '@framework/ui-kit/state/useInView';
import { Pressable } from '@platform/controls/pressable';
import { Video } from '@platform/media/video';
import type { VideoHandle, VideoProps } from '@platform/media/video.types';
import { useContext, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { PlaySign } from './PlaySign';

type Props = Pick<VideoProps, 'muted' | 'repeat' | 'resizeMode'> & {
  url: string;
  autoPlay: boolean;
  /** The video is in a card that is pressed as a whole. */
  isPartOfCard: boolean;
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
  const isCalm = useReducedMotion();
  const isPartOfStory = useContext(PressContext) !== undefined;
  const [isPaused, setPaused] = useState(!autoPlay || isCalm);
  const place = useRef<View>(null);
  const isInView = useInView(() => place.current);
  const player = useRef<VideoHandle>(null);
  /**
   * Whether a press anywhere on the video controls it. Otherwise only the play button does, and other presses go to the
   * card or the story.
   */
  const isCovered = !isPartOfStory && !(autoPlay && isPartOfCard);
  const press = () => (fullscreen ? player.current?.enterFullscreen() : setPaused(!isPaused));
  return (
    <View ref={place} style={styles.ground}>
      <Video
        keepsMusic={disableFocus ?? true}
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
      {(isCovered || isPaused) && (
        <Pressable
          accessibilityLabel={translate(isPaused ? 'play' : 'pause')}
          accessibilityRole="button"
          activeOpacity={1}
          onPress={press}
          style={isCovered && styles.cover}
        >
          {isPaused && <PlaySign />}
        </Pressable>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // The gray is visible until the first frame has loaded.
  ground: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#eee',
    justifyContent: 'center',
  },
});
