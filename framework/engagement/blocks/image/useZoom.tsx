import { getZoomView } from '@framework/engagement/render/zoomView';
import { type ReactNode, useState } from 'react';

/** Lets a picture be looked at from close by. */
export function useZoom(url?: string): { zoom: () => void; zoomView: ReactNode } {
  // Most pictures are never enlarged, and need no view for it.
  const [isOpen, setOpen] = useState<boolean>();
  const ZoomView = getZoomView();
  return {
    zoom: () => url && setOpen(true),
    zoomView: ZoomView && isOpen !== undefined && <ZoomView isOpen={isOpen} setOpen={setOpen} url={url} />,
  };
}
