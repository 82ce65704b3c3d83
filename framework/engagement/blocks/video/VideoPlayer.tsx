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
  /** The video lies in a card that is pressed as a whole. */
  isPartOfCard: boolean;
  disableFocus?: boolean;
  /** Fills the screen as soon as it is pressed. */
  fullscreen?: boolean;
};

/**
 * A video that plays while it is on the screen. For a shopper who wants less motion, it starts only when it is pressed.
 * A press stops it, lets it go on, plays it again after its end, and asks for it again if it could not be loaded.
 */
export function VideoPlayer(props: Props) {
  const { url, autoPlay, disableFocus, fullscreen, isPartOfCard, muted, repeat, resizeMode } = props;
  const isCalm = useReducedMotion();
  const isPartOfStory = useContext(PressContext) !== undefined;
  const [isPaused, setPaused] = useState(!autoPlay || isCalm);
  const place = useRef<View>(null);
  const isInSight = useInView(() => place.current);
  const player = useRef<VideoHandle>(null);
  /**
   * Whether a press anywhere on the video is for the video. Otherwise only the play sign is, and the rest belongs to
   * the card, or to the story that it leads on in.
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
        paused={isPaused || !isInSight}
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
  // The gray is seen until the video's first image is there.
  ground: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#eee',
    justifyContent: 'center',
  },
});
