import { type RefObject, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CodeScannerProps } from './codeScanner.types';

const SCAN_INTERVAL_MS = 150;
/** Frames are scaled down to this width before they are scanned. Larger ones take longer. */
const SCAN_WIDTH = 480;

async function scanFrame(video: HTMLVideoElement): Promise<string | undefined> {
  if (!video.videoWidth) return undefined;
  const width = Math.min(video.videoWidth, SCAN_WIDTH);
  const height = Math.round((width * video.videoHeight) / video.videoWidth);
  const canvas = new OffscreenCanvas(width, height).getContext('2d');
  if (!canvas) return undefined;
  canvas.drawImage(video, 0, 0, width, height);
  const { default: findCode } = await import('jsqr');
  return findCode(canvas.getImageData(0, 0, width, height).data, width, height)?.data;
}

/** Shows the back camera's video. Without a camera the element stays black. */
function useBackCamera(view: RefObject<HTMLVideoElement | null>): void {
  useEffect(() => {
    const streamPromise = navigator.mediaDevices?.getUserMedia({ video: { facingMode: 'environment' } });
    const show = (stream: MediaStream) => {
      if (view.current) view.current.srcObject = stream;
    };
    streamPromise?.then(show).catch(console.warn);
    const close = (stream: MediaStream) => {
      for (const track of stream.getTracks()) track.stop();
    };
    return () => void streamPromise?.then(close).catch(() => undefined);
  }, [view]);
}

export function CodeScanner({ isActive, onRead, style }: CodeScannerProps) {
  const video = useRef<HTMLVideoElement>(null);
  useBackCamera(video);

  const scan = useEffectEvent(async () => {
    const text = video.current && (await scanFrame(video.current));
    if (typeof text === 'string') onRead(text);
  });

  useEffect(() => {
    const view = video.current;
    if (!isActive || !view) return;
    view.play().catch(() => undefined);
    const timer = setInterval(() => scan().catch(console.warn), SCAN_INTERVAL_MS);
    return () => {
      clearInterval(timer);
      view.pause();
    };
  }, [isActive]);

  return (
    <View style={[styles.box, style]}>
      <video
        autoPlay
        muted
        playsInline
        ref={video}
        style={{ height: '100%', objectFit: 'cover', width: '100%' }}
      />
    </View>
  );
}

const styles = StyleSheet.create({ box: { backgroundColor: '#000', overflow: 'hidden' } });
