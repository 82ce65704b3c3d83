import { onAppActive } from '@platform/device/links';
import { setVideoCacheSizeAsync, useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { View } from 'react-native';
import { fits } from './resizeMode';
import type { VideoProps } from './video.types';

type Settings = { keepsMusic: boolean; muted: boolean; repeat: boolean };

function setUp(player: VideoPlayer, { keepsMusic, muted, repeat }: Settings) {
  player.muted = muted;
  player.loop = repeat;
  // A video without sound must not stop the shopper's music.
  player.audioMixingMode = muted || keepsMusic ? 'mixWithOthers' : 'auto';
}

/** The player would keep the phone's screen on for as long as it is drawn, even when it stands still. */
function keepScreenOn(player: VideoPlayer, isWatched: boolean): void {
  if (player.keepScreenOnWhilePlaying !== isWatched) player.keepScreenOnWhilePlaying = isWatched;
}

function followProgress(player: VideoPlayer, tell: NonNullable<VideoProps['onProgress']>): () => void {
  player.timeUpdateEventInterval = 1;
  const subscriptions = [
    player.addListener('sourceLoad', ({ duration }) => tell({ currentTime: 0, duration })),
    player.addListener('timeUpdate', ({ currentTime }) => tell({ currentTime, duration: player.duration })),
  ];
  return () => {
    for (const subscription of subscriptions) subscription.remove();
  };
}

const seek = (player: VideoPlayer, seconds: number) => {
  player.currentTime = seconds;
};

/** The room that films take on the phone. Those that were played last stay. */
const CACHE_BYTES = 200 * 1024 ** 2;

let hasLimit = false;
const limiting = setVideoCacheSizeAsync(CACHE_BYTES)
  .catch(console.warn)
  .then(() => {
    hasLimit = true;
  });

/** The first player of a start waits for the cache's limit, which can't be set beside a player. */
export function Video(props: VideoProps) {
  const [isReady, setReady] = useState(hasLimit);
  useEffect(() => void limiting.then(() => setReady(true)), []);
  return isReady ? <Player {...props} /> : <View style={props.style} />;
}

function Player({
  ref,
  source,
  hasControls = false,
  keepsMusic = false,
  muted = false,
  paused = false,
  repeat = false,
  resizeMode = 'contain',
  onEnd,
  onError,
  onFullscreenChange,
  onProgress,
  style,
}: VideoProps) {
  const { uri } = source;
  // Without the cache, a loop would load its film again in every round.
  const player = useVideoPlayer({ uri, useCaching: true });
  const view = useRef<VideoView>(null);
  useImperativeHandle(
    ref,
    () => ({
      seekTo: (seconds) => seek(player, seconds),
      enterFullscreen: () => void view.current?.enterFullscreen().catch(console.warn),
    }),
    [player],
  );
  useEffect(() => setUp(player, { keepsMusic, muted, repeat }), [player, keepsMusic, muted, repeat]);
  // A silent loop is a part of its page, like a picture.
  const isWatched = !paused && !(muted && repeat);
  useEffect(() => keepScreenOn(player, isWatched), [player, isWatched]);
  const hasEnded = useRef(false);
  useEffect(() => {
    if (paused) {
      player.pause();
      return;
    }
    // After a failure, the player does not ask for the video again by itself.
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
      onFullscreenEnter={() => onFullscreenChange?.(true)}
      onFullscreenExit={() => onFullscreenChange?.(false)}
      player={player}
      ref={view}
      style={style}
      // The other surface is faster, but can't have round corners, and shines through views that move over it.
      surfaceType="textureView"
    />
  );
}
