import { reclaimBackButton } from '@platform/device/systemBack';
import { type RefObject, useEffect } from 'react';

/** Receives messages from the page in a frame. Messages from other windows are ignored. */
export function useFrameMessages(
  frame: RefObject<HTMLIFrameElement | null>,
  onMessage: (data: unknown) => void,
): void {
  useEffect(() => reclaimBackButton, []);
  useEffect(() => {
    const receive = ({ data, source }: MessageEvent<unknown>) => {
      if (source && source === frame.current?.contentWindow) onMessage(data);
    };
    window.addEventListener('message', receive);
    return () => window.removeEventListener('message', receive);
  }, [frame, onMessage]);
}
