import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';

/** The open layers over the app's screens, the topmost last. */
const openLayers: object[] = [];

const LayerContext = createContext<object | undefined>(undefined);

/** A layer over the screens, or over other layers, while it is open: a modal, or a full-screen sheet. */
export function OverlayTracker({ children, isOpen }: PropsWithChildren<{ isOpen: boolean }>) {
  const [layer] = useState({});
  useEffect(() => {
    if (!isOpen) return;
    openLayers.push(layer);
    return () => void openLayers.splice(openLayers.indexOf(layer), 1);
  }, [isOpen, layer]);
  return <LayerContext value={layer}>{children}</LayerContext>;
}

/** Returns a function that reports whether another layer covers the calling component. */
export function useIsCovered(): () => boolean {
  const layer = use(LayerContext);
  return () => openLayers.at(-1) !== layer;
}
