import { feedHandlers } from '@framework/engagement/feedHandlers';
import { PressContext } from '@framework/engagement/render/contexts';
import { type ReactNode, use, useState } from 'react';

/** Enlarges an image in the app's own zoom view, unless a parent handles the press. */
export function useZoom(url?: string): { zoom: () => void; zoomView: ReactNode } {
  // Undefined until the first press, so that images that are never enlarged don't mount a zoom view.
  const [isOpen, setOpen] = useState<boolean>();
  const pressParent = use(PressContext);
  const { ZoomView } = feedHandlers;
  return {
    zoom: pressParent ?? (() => url && setOpen(true)),
    zoomView: ZoomView && isOpen !== undefined && <ZoomView isOpen={isOpen} setOpen={setOpen} url={url} />,
  };
}
