import { createContext, type PropsWithChildren, use, useEffect, useState } from 'react';

/** The open layers over the app's screens, the topmost last. */
const open: object[] = [];

const LayerContext = createContext<object | undefined>(undefined);

/** A layer over the screens, or over other layers, while it is open: a modal, or a full-screen sheet. */
export function Layer({ children, isOpen }: PropsWithChildren<{ isOpen: boolean }>) {
  const [layer] = useState({});
  useEffect(() => {
    if (!isOpen) return;
    open.push(layer);
    return () => void open.splice(open.indexOf(layer), 1);
  }, [isOpen, layer]);
  return <LayerContext value={layer}>{children}</LayerContext>;
}

/** Returns a function that reports whether another layer covers this part of the app. */
export function useIsCovered(): () => boolean {
  const layer = use(LayerContext);
  return () => open.at(-1) !== layer;
}
