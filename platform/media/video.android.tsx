import { onAppActive } from '@platform/device/links';
import { setVideoCacheSizeAsync, useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from './cachedImage';
import { objectFits, type ResizeMode } from './resizeMode';
import { useVideoThumbnail } from './useVideoThumbnail';
import type { VideoHandle, VideoProps } from './video.types';

/** Limits the buffer. By default, 50 seconds are loaded, even if the shopper only scrolls past the video. */
function limitBuffer(player: VideoPlayer): void {
  player.bufferOptions = { maxBufferBytes: 16 * 1024 ** 2, preferredForwardBufferDuration: 10 };
}

type Settings = { mixWithOthers: boolean; muted: boolean; repeat: boolean };

function setUp(player: VideoPlayer, { mixWithOthers, muted, repeat }: Settings) {
  player.muted = muted;
  player.loop = repeat;
  // A video without sound must not stop the shopper's music.
  player.audioMixingMode = muted || mixWithOthers ? 'mixWithOthers' : 'auto';
}

/** A mounted player would keep the phone's screen on by default, even while paused. */
function keepScreenOn(player: VideoPlayer, shouldStayOn: boolean): void {
  if (player.keepScreenOnWhilePlaying !== shouldStayOn) player.keepScreenOnWhilePlaying = shouldStayOn;
}

function subscribeToProgress(
  player: VideoPlayer,
  onProgress: NonNullable<VideoProps['onProgress']>,
): () => void {
  player.timeUpdateEventInterval = 1;
  const subscriptions = [
    player.addListener('sourceLoad', ({ duration }) => onProgress({ currentTime: 0, duration })),
    player.addListener('timeUpdate', ({ currentTime }) =>
      onProgress({ currentTime, duration: player.duration }),
    ),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const seek = (player: VideoPlayer, seconds: number) => {
  player.currentTime = seconds;
};

const enterFullscreen = (view: VideoView | null) => void view?.enterFullscreen().catch(console.warn);

/** The size of the video cache. The least recently played videos are removed first. */
const CACHE_BYTES = 200 * 1024 ** 2;

let isCacheLimited = false;
const cacheLimitPromise = setVideoCacheSizeAsync(CACHE_BYTES)
  .catch(console.warn)
  .then(() => {
    isCacheLimited = true;
  });

/** Delays the first player until the cache limit is set, which is impossible while a player exists. */
function useCacheLimit(): boolean {
  const [isReady, setReady] = useState(isCacheLimited);
  useEffect(() => void cacheLimitPromise.then(() => setReady(true)), []);
  return isReady;
}

export const Video = (props: VideoProps) => <LazyVideo key={props.source.uri} {...props} />;

/**
 * Loads a video only when it first has to play, since even a paused player buffers. Its thumbnail is shown until then.
 */
function LazyVideo({ ref, style, ...props }: VideoProps) {
  const { hasControls, paused = false, resizeMode = 'contain', source } = props;
  const [shouldLoad, setShouldLoad] = useState(!paused);
  if (!paused && !shouldLoad) setShouldLoad(true);
  const [hasFirstFrame, setHasFirstFrame] = useState(false);
  const [opensFullscreen, setOpensFullscreen] = useState(false);
  const hasPlayer = useCacheLimit() && (shouldLoad || opensFullscreen);
  const player = useRef<VideoHandle>(null);
  useImperativeHandle(ref, () => ({
    seekTo: (seconds) => player.current?.seekTo(seconds),
    enterFullscreen: () => (player.current ? player.current.enterFullscreen() : setOpensFullscreen(true)),
  }));
  return (
    // The player's native view would cancel presses on its parent.
    <View pointerEvents={hasControls ? 'auto' : 'none'} style={[style, styles.frame]}>
      {!hasFirstFrame && <Thumbnail isNeeded={!shouldLoad} resizeMode={resizeMode} uri={source.uri} />}
      {hasPlayer && (
        <Player
          {...props}
          onFirstFrame={() => setHasFirstFrame(true)}
          opensFullscreen={opensFullscreen}
          ref={player}
          resizeMode={resizeMode}
        />
      )}
    </View>
  );
}

/** A video that plays at once starts within this time, and needs no thumbnail. */
const THUMBNAIL_DELAY_MS = 200;

type ThumbnailProps = { isNeeded: boolean; resizeMode: ResizeMode; uri: string };

function Thumbnail({ isNeeded, resizeMode, uri }: ThumbnailProps) {
  const [shouldLoad, setShouldLoad] = useState(false);
  useEffect(() => {
    if (!isNeeded) return;
    const timer = setTimeout(() => setShouldLoad(true), THUMBNAIL_DELAY_MS);
    return () => clearTimeout(timer);
  }, [isNeeded]);
  const thumbnail = useVideoThumbnail(shouldLoad ? uri : undefined);
  if (!thumbnail) return null;
  return <CachedImage resizeMode={resizeMode} source={{ uri: thumbnail }} style={StyleSheet.absoluteFill} />;
}

type PlayerProps = Omit<VideoProps, 'style'> & {
  /** Called when the first frame is rendered. */
  onFirstFrame: () => void;
  /** Enters fullscreen as soon as it is mounted. */
  opensFullscreen: boolean;
};

function Player({
  ref,
  source,
  hasControls = false,
  mixWithOthers = false,
  muted = false,
  opensFullscreen,
  paused = false,
  repeat = false,
  resizeMode = 'contain',
  onEnd,
  onError,
  onFullscreenChange,
  onFirstFrame,
  onProgress,
}: PlayerProps) {
  const { uri } = source;
  // Without the cache, a looping video would be loaded again in every round.
  const player = useVideoPlayer({ uri, useCaching: true }, limitBuffer);
  const view = useRef<VideoView>(null);
  useImperativeHandle(ref, () => ({
    seekTo: (seconds) => seek(player, seconds),
    enterFullscreen: () => enterFullscreen(view.current),
  }));
  useEffect(() => {
    if (!opensFullscreen) return;
    // The native view exists in the next frame, or in the one after that if this one is about to begin.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => enterFullscreen(view.current));
    });
    return () => cancelAnimationFrame(frame);
  }, [opensFullscreen]);
  useEffect(() => setUp(player, { mixWithOthers, muted, repeat }), [player, mixWithOthers, muted, repeat]);
  // A muted loop is decoration, like an image.
  const shouldStayOn = !paused && !(muted && repeat);
  useEffect(() => keepScreenOn(player, shouldStayOn), [player, shouldStayOn]);
  const hasEnded = useRef(false);
  useEffect(() => {
    if (paused) {
      player.pause();
      return;
    }
    // After an error, the player doesn't retry by itself.
    if (player.status === 'error') player.replaceAsync({ uri, useCaching: true }).catch(console.warn);
    // After its end, the player does not start again by itself.
    if (hasEnded.current) player.replay();
    else player.play();
    hasEnded.current = false;
  }, [player, paused, uri]);
  useEffect(() => {
    if (paused || hasControls) return;
    // The player pauses when another app comes to the foreground, and does not resume by itself.
    return onAppActive(() => !hasEnded.current && player.play());
  }, [hasControls, paused, player]);
  useEffect(() => {
    // The player also reports the end of each round.
    if (repeat) return;
    const subscription = player.addListener('playToEnd', () => {
      hasEnded.current = true;
      onEnd?.();
    });
    return () => subscription.remove();
  }, [player, onEnd, repeat]);
  useEffect(() => {
    const subscription = player.addListener('statusChange', ({ error }) => {
      if (error && !paused) onError?.(new Error(error.message));
    });
    return () => subscription.remove();
  }, [player, onError, paused]);
  useEffect(() => (onProgress ? subscribeToProgress(player, onProgress) : undefined), [player, onProgress]);
  return (
    <VideoView
      // The player has no equivalent of "center".
      contentFit={resizeMode === 'center' ? 'contain' : objectFits[resizeMode]}
      nativeControls={hasControls}
      onFirstFrameRender={onFirstFrame}
      onFullscreenEnter={() => onFullscreenChange?.(true)}
      onFullscreenExit={() => onFullscreenChange?.(false)}
      player={player}
      ref={view}
      style={StyleSheet.absoluteFill}
      // The default surface is faster, but can't have rounded corners, and shines through views that move over it.
      surfaceType="textureView"
    />
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
