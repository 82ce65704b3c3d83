import { PressContext } from '@framework/engagement/render/contexts';
import { getZoomView } from '@framework/engagement/render/zoomView';
import { type ReactNode, use, useState } from 'react';

/** Shows an image enlarged, in the app's own view for it, unless what is around takes the press. */
export function useZoom(url?: string): { zoom: () => void; zoomView: ReactNode } {
  // Undefined until the first press: most images are never enlarged, and need no view for it.
  const [isOpen, setOpen] = useState<boolean>();
  const pressAround = use(PressContext);
  const ZoomView = getZoomView();
  return {
    zoom: pressAround ?? (() => url && setOpen(true)),
    zoomView: ZoomView && isOpen !== undefined && <ZoomView isOpen={isOpen} setOpen={setOpen} url={url} />,
  };
}
