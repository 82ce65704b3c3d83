import { Pressable } from '@platform/controls/pressable';
import { Video } from '@platform/media/video';
import type { VideoHandle } from '@platform/media/video.types';
import { useContext, useEffect, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useReducedMotion } from 'react-native-reanimated';
import { PlayButton } from '../blocks/video/PlayButton';
import { toVideoUrl } from '../blocks/video/videoUrl';
import { translate } from '../feedHandlers';
import { useHasTarget } from '../render/presses';
import { FeedContext, VisiblePageContext } from './FeedContext';
import { type Page, PageAreas, type PageMedia } from './PageAreas';

type Props = {
  index: number;
  media: PageMedia;
  /** Runs the page's action, if it has one. */
  open: () => void;
  page: Page;
};

/** A page with a video that plays while the page is visible, and restarts when the shopper returns to it. */
export function VideoPage({ index, media: { settings = {}, src = '' }, open, page }: Props) {
  const isActive = useContext(VisiblePageContext) === index;
  const player = useRef<VideoHandle>(null);
  const [progress, setProgress] = useState({ currentTime: 0, duration: 0 });
  const prefersReducedMotion = useReducedMotion();
  const [isPaused, togglePaused] = usePaused(settings.autoPlay ?? true, isActive);
  /** Whether the video has ended or failed to load. */
  const [hasEnded, setEnded] = useState(false);
  if (hasEnded && !isActive) setEnded(false);
  const isStopped = isPaused || hasEnded;
  const toggle = () => (hasEnded ? setEnded(false) : togglePaused());

  useEffect(() => {
    if (!isActive) player.current?.seekTo(0);
  }, [isActive]);

  const hasTarget = useHasTarget(undefined);
  const press = () => {
    // An incomplete action does nothing.
    if (page.actions?.type && !hasTarget) return;
    toggle();
    open();
  };

  return (
    <>
      <Video
        muted={settings.muted ?? false}
        onEnd={() => setEnded(true)}
        onError={() => setEnded(true)}
        onProgress={setProgress}
        paused={!isActive || isStopped}
        ref={player}
        repeat={settings.repeat ?? false}
        resizeMode={settings.resizeMode ?? 'cover'}
        source={{ uri: toVideoUrl(src) }}
        style={StyleSheet.absoluteFill}
      />
      <PageAreas onPress={press} page={page} />
      {(hasEnded || (prefersReducedMotion && isPaused)) && <PlayButton onPress={toggle} />}
      {(settings.showProgressBar ?? true) && (
        <Pressable
          accessibilityLabel={isStopped ? translate('play') : translate('pause')}
          accessibilityRole="button"
          activeOpacity={1}
          onPress={toggle}
          style={[styles.strip, page.containers?.backgroundContainer?.progressBarContainerStyle]}
        >
          <ProgressBar {...progress} />
        </Pressable>
      )}
    </>
  );
}

/**
 * Returns whether a page's video is paused, by the shopper or because the whole feed is not visible. With reduced motion, it
 * starts only on press, each time that the page becomes visible.
 */
function usePaused(autoPlay: boolean, isActive: boolean): [isPaused: boolean, toggle: () => void] {
  const prefersReducedMotion = useReducedMotion();
  const { isVisible: isFeedVisible = true } = useContext(FeedContext);
  const isFeedPaused = !isFeedVisible;
  const [isPaused, setPaused] = useState(!autoPlay || prefersReducedMotion || isFeedPaused);
  const [wasFeedPaused, setFeedPaused] = useState(isFeedPaused);
  if (wasFeedPaused !== isFeedPaused) {
    setFeedPaused(isFeedPaused);
    setPaused(prefersReducedMotion || isFeedPaused);
  }
  if (prefersReducedMotion && !isActive && !isPaused) setPaused(true);
  return [isPaused, () => setPaused(!isPaused)];
}

/** How much of a video has played. Times are in seconds. */
function ProgressBar({ currentTime, duration }: { currentTime: number; duration: number }) {
  const share = duration > 0 ? Math.min(currentTime / duration, 1) : 0;
  return (
    <View style={styles.track}>
      <View style={[styles.played, { width: `${share * 100}%` }]} testID="film-progress" />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { backgroundColor: 'rgba(255, 255, 255, 0.5)', height: 2, width: '100%' },
  played: { backgroundColor: '#ffffff', height: '100%' },
  // The bar alone is too thin to be pressed.
  strip: { bottom: 0, justifyContent: 'flex-end', left: 0, minHeight: 24, position: 'absolute', right: 0 },
});
