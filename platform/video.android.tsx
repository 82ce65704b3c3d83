import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import type { VideoProps } from './video.types';

export function Video({
  source,
  muted = false,
  paused = false,
  repeat = false,
  resizeMode,
  style,
}: VideoProps) {
  const player = useVideoPlayer(source.uri);
  useEffect(() => {
    player.muted = muted;
    player.loop = repeat;
    // A silent video must not stop the music that the shopper listens to.
    player.audioMixingMode = muted ? 'mixWithOthers' : 'auto';
  }, [player, muted, repeat]);
  useEffect(() => {
    if (paused) player.pause();
    else player.play();
  }, [player, paused]);
  return <VideoView contentFit={resizeMode} nativeControls={false} player={player} style={style} />;
}
