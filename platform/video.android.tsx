import { useVideoPlayer, type VideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { VideoProps } from './video.types';

function setUp(player: VideoPlayer, { muted, repeat }: { muted: boolean; repeat: boolean }) {
  player.muted = muted;
  player.loop = repeat;
  // A silent video must not stop the music that the shopper listens to.
  player.audioMixingMode = muted ? 'mixWithOthers' : 'auto';
}

export function Video({
  source,
  hasControls = false,
  muted = false,
  paused = false,
  repeat = false,
  resizeMode,
  onError,
  style,
}: VideoProps) {
  const player = useVideoPlayer(source.uri);
  useEffect(() => setUp(player, { muted, repeat }), [player, muted, repeat]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  useEffect(() => {
    const subscription = player.addListener('statusChange', ({ error }) => {
      if (error) onError?.(new Error(error.message));
    });
    return () => subscription.remove();
  }, [player, onError]);
  return (
    <VideoView
      contentFit={resizeMode}
      nativeControls={hasControls}
      player={player}
      style={style}
      // The faster surface takes no round corners, and shows through whatever moves over it.
      surfaceType="textureView"
    />
  );
}
