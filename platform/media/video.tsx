import { toLocalServiceUrl } from '@platform/network/localServiceUrl';
import { type SyntheticEvent, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { objectFits } from './resizeMode';
import type { VideoProps } from './video.types';

export function Video({
  ref,
  source,
  hasControls,
  muted,
  paused,
  repeat,
  resizeMode = 'contain',
  onEnd,
  onError,
  onFullscreenChange,
  onProgress,
  style,
}: VideoProps) {
  const player = useRef<HTMLVideoElement>(null);
  const url = toLocalServiceUrl(source.uri);
  const reportProgress = ({ currentTarget: { currentTime, duration } }: SyntheticEvent<HTMLVideoElement>) =>
    onProgress?.({ currentTime, duration });
  useImperativeHandle(ref, () => ({
    seekTo(seconds) {
      if (player.current) player.current.currentTime = seconds;
    },
    enterFullscreen: () => void player.current?.requestFullscreen().catch(console.warn),
  }));
  const reportRefusal = useEffectEvent((error: Error) => {
    // Until the shopper has pressed something, browsers refuse to play sound. The shopper needs a button, then.
    if (error.name === 'NotAllowedError' && !hasControls) onError?.(error);
  });
  useEffect(() => {
    const video = player.current;
    if (paused) {
      video?.pause();
      return;
    }
    // After an error, the browser doesn't retry by itself.
    if (video?.error) video.src = url;
    video?.play().catch(reportRefusal);
  }, [url, paused]);
  const reportFullscreen = useEffectEvent(() => onFullscreenChange?.(document.fullscreenElement !== null));
  useEffect(() => {
    const video = player.current;
    const listener = () => reportFullscreen();
    video?.addEventListener('fullscreenchange', listener);
    return () => video?.removeEventListener('fullscreenchange', listener);
  }, []);
  return (
    <View style={style}>
      <video
        controls={hasControls}
        loop={repeat}
        muted={muted}
        onEnded={onEnd}
        onError={({ currentTarget }) => {
          if (!paused) onError?.(new Error(currentTarget.error?.message));
        }}
        onLoadedMetadata={reportProgress}
        onTimeUpdate={reportProgress}
        playsInline
        // Until the video plays, its first frame is enough.
        preload={paused ? 'metadata' : 'auto'}
        ref={player}
        src={url}
        style={{ height: '100%', objectFit: objectFits[resizeMode], width: '100%' }}
      />
    </View>
  );
}
