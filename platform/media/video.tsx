import { toReachableAddress } from '@platform/network/reachableAddress';
import { type SyntheticEvent, useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { View } from 'react-native';
import { fits } from './resizeMode';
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
  const address = toReachableAddress(source.uri);
  const reportProgress = ({ currentTarget: { currentTime, duration } }: SyntheticEvent<HTMLVideoElement>) =>
    onProgress?.({ currentTime, duration });
  useImperativeHandle(ref, () => ({
    seekTo(seconds) {
      if (player.current) player.current.currentTime = seconds;
    },
    enterFullscreen: () => void player.current?.requestFullscreen().catch(console.warn),
  }));
  useEffect(() => {
    const video = player.current;
    if (paused) {
      video?.pause();
      return;
    }
    // After a failure, the browser does not ask for the video again by itself.
    if (video?.error) video.src = address;
    video?.play().catch(console.warn);
  }, [address, paused]);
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
        // The first picture is enough until the video plays.
        preload={paused ? 'metadata' : 'auto'}
        ref={player}
        src={address}
        style={{ height: '100%', objectFit: fits[resizeMode], width: '100%' }}
      />
    </View>
  );
}
