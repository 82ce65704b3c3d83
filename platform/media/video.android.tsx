import { onAppActive } from '@platform/device/links';
import { setVideoCacheSizeAsync, useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { CachedImage } from './cachedImage';
import { fits, type ResizeMode } from './resizeMode';
import { useVideoThumbnail } from './useVideoThumbnail';
import type { VideoHandle, VideoProps } from './video.types';

/** A player would read 50 seconds ahead, also of a video that is only scrolled past. */
function limitAhead(player: VideoPlayer): void {
  player.bufferOptions = { maxBufferBytes: 16 * 1024 ** 2, preferredForwardBufferDuration: 10 };
}

type Settings = { keepsMusic: boolean; muted: boolean; repeat: boolean };

function setUp(player: VideoPlayer, { keepsMusic, muted, repeat }: Settings) {
  player.muted = muted;
  player.loop = repeat;
  // A video without sound must not stop the shopper's music.
  player.audioMixingMode = muted || keepsMusic ? 'mixWithOthers' : 'auto';
}

/** The player would keep the phone's screen on while it is mounted, even when it is paused. */
function keepScreenOn(player: VideoPlayer, isWatched: boolean): void {
  if (player.keepScreenOnWhilePlaying !== isWatched) player.keepScreenOnWhilePlaying = isWatched;
}

function followProgress(player: VideoPlayer, onProgress: NonNullable<VideoProps['onProgress']>): () => void {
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

const fillScreen = (view: VideoView | null) => void view?.enterFullscreen().catch(console.warn);

/** The size of the video cache. Those that were played last stay. */
const CACHE_BYTES = 200 * 1024 ** 2;

let hasLimit = false;
const limiting = setVideoCacheSizeAsync(CACHE_BYTES)
  .catch(console.warn)
  .then(() => {
    hasLimit = true;
  });

/** The first player of a start waits for the cache's limit, which can't be set beside a player. */
function useLimit(): boolean {
  const [isSet, setSet] = useState(hasLimit);
  useEffect(() => void limiting.then(() => setSet(true)), []);
  return isSet;
}

export const Video = (props: VideoProps) => <Film key={props.source.uri} {...props} />;

/**
 * A video that is loaded when it first has to play, since a player reads ahead, also while it is paused. Its thumbnail
 * is shown until then.
 */
function Film({ ref, style, ...props }: VideoProps) {
  const { hasControls, paused = false, resizeMode = 'contain', source } = props;
  const [isDue, setDue] = useState(!paused);
  if (!paused && !isDue) setDue(true);
  const [hasImage, setHasImage] = useState(false);
  const [opensFullscreen, setOpensFullscreen] = useState(false);
  const hasPlayer = useLimit() && (isDue || opensFullscreen);
  const player = useRef<VideoHandle>(null);
  useImperativeHandle(ref, () => ({
    seekTo: (seconds) => player.current?.seekTo(seconds),
    enterFullscreen: () => (player.current ? player.current.enterFullscreen() : setOpensFullscreen(true)),
  }));
  return (
    // The player's own view takes a finger for one that has left what is pressed.
    <View pointerEvents={hasControls ? 'auto' : 'none'} style={[style, styles.frame]}>
      {!hasImage && <Still isWanted={!isDue} resizeMode={resizeMode} uri={source.uri} />}
      {hasPlayer && (
        <Player
          {...props}
          onFirstFrame={() => setHasImage(true)}
          opensFullscreen={opensFullscreen}
          ref={player}
          resizeMode={resizeMode}
        />
      )}
    </View>
  );
}

/** A video that is visible at once starts within this time, and needs no thumbnail. */
const BEGINNING_MS = 200;

type StillProps = { isWanted: boolean; resizeMode: ResizeMode; uri: string };

function Still({ isWanted, resizeMode, uri }: StillProps) {
  const [isDue, setDue] = useState(false);
  useEffect(() => {
    if (!isWanted) return;
    const timer = setTimeout(() => setDue(true), BEGINNING_MS);
    return () => clearTimeout(timer);
  }, [isWanted]);
  const still = useVideoThumbnail(isDue ? uri : undefined);
  if (!still) return null;
  return <CachedImage resizeMode={resizeMode} source={{ uri: still }} style={StyleSheet.absoluteFill} />;
}

type PlayerProps = Omit<VideoProps, 'style'> & {
  /** Called when the first image of the video is there. */
  onFirstFrame: () => void;
  /** Fills the screen as soon as it is rendered. */
  opensFullscreen: boolean;
};

function Player({
  ref,
  source,
  hasControls = false,
  keepsMusic = false,
  muted = false,
  opensFullscreen,
  paused = false,
  repeat = false,
  resizeMode = 'contain',
  onEnd,
  onError,
  onFullscreenChange,
  onFirstFrame: onImage,
  onProgress,
}: PlayerProps) {
  const { uri } = source;
  // Without the cache, a loop would load its video again in every round.
  const player = useVideoPlayer({ uri, useCaching: true }, limitAhead);
  const view = useRef<VideoView>(null);
  useImperativeHandle(ref, () => ({
    seekTo: (seconds) => seek(player, seconds),
    enterFullscreen: () => fillScreen(view.current),
  }));
  useEffect(() => {
    if (!opensFullscreen) return;
    // The system gets the view in its next frame, or in the one after that if this one is about to begin.
    let frame = requestAnimationFrame(() => {
      frame = requestAnimationFrame(() => fillScreen(view.current));
    });
    return () => cancelAnimationFrame(frame);
  }, [opensFullscreen]);
  useEffect(() => setUp(player, { keepsMusic, muted, repeat }), [player, keepsMusic, muted, repeat]);
  // A silent loop is a part of its page, like an image.
  const isWatched = !paused && !(muted && repeat);
  useEffect(() => keepScreenOn(player, isWatched), [player, isWatched]);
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
    // The player stops when another app comes in front, and does not go on by itself.
    return onAppActive(() => !hasEnded.current && player.play());
  }, [hasControls, paused, player]);
  useEffect(() => {
    // The player reports the end of each round too.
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
  useEffect(() => (onProgress ? followProgress(player, onProgress) : undefined), [player, onProgress]);
  return (
    <VideoView
      // The player has no word for "center".
      contentFit={resizeMode === 'center' ? 'contain' : fits[resizeMode]}
      nativeControls={hasControls}
      onFirstFrameRender={onImage}
      onFullscreenEnter={() => onFullscreenChange?.(true)}
      onFullscreenExit={() => onFullscreenChange?.(false)}
      player={player}
      ref={view}
      style={StyleSheet.absoluteFill}
      // The other surface is faster, but can't have round corners, and shines through views that move over it.
      surfaceType="textureView"
    />
  );
}

const styles = StyleSheet.create({ frame: { overflow: 'hidden' } });
