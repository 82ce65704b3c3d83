import { getWord } from '@framework/engagement/render/words';
import { Video } from '@platform/video';
import type { VideoHandle } from '@platform/video.types';
import { useRef, useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { PlaySign } from './PlaySign';
import { useOnScreen } from './useOnScreen';

type Props = {
  address: string;
  autoPlay: boolean;
  /** Is pressed as a whole, with what lies around it. */
  isPartOfCard: boolean;
  muted?: boolean;
  repeat?: boolean;
  resizeMode?: string;
  disableFocus?: boolean;
  /** Fills the screen as soon as it is pressed. */
  fullscreen?: boolean;
};

/**
 * A film that plays while it is seen; for whoever wants less motion, not before it is pressed. A press stops it, lets it go
 * on, and plays it anew after its end.
 */
export function FilmPlayer(props: Props) {
  const { address, autoPlay, disableFocus, fullscreen, isPartOfCard, muted, repeat, resizeMode } = props;
  const isCalm = useReducedMotion();
  const [isPaused, setPaused] = useState(!autoPlay || isCalm);
  const [place, isOnScreen] = useOnScreen();
  const player = useRef<VideoHandle>(null);
  /** Otherwise only the sign is pressed, and all around it belongs to the card. */
  const isCovered = !(autoPlay && isPartOfCard);
  const press = () => (fullscreen ? player.current?.enterFullscreen() : setPaused(!isPaused));
  return (
    <View ref={place} style={styles.ground}>
      <Video
        keepsMusic={disableFocus ?? true}
        muted={muted}
        onEnd={() => setPaused(true)}
        onFullscreenChange={(isFullscreen) => fullscreen && setPaused(!isFullscreen)}
        onRefused={() => setPaused(true)}
        paused={isPaused || !isOnScreen}
        ref={player}
        repeat={repeat}
        resizeMode={resizeMode === 'contain' ? 'contain' : 'cover'}
        source={{ uri: address }}
        style={StyleSheet.absoluteFill}
      />
      {(isCovered || isPaused) && (
        <TouchableOpacity
          accessibilityLabel={getWord(isPaused ? 'play' : 'pause')}
          accessibilityRole="button"
          activeOpacity={1}
          onPress={press}
          style={isCovered && styles.cover}
        >
          {isPaused && <PlaySign />}
        </TouchableOpacity>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  cover: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  // Until the first picture is there.
  ground: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    backgroundColor: '#eee',
    justifyContent: 'center',
  },
});
