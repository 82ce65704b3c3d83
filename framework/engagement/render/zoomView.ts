import type { ComponentType } from 'react';

type ZoomViewProps = { isOpen: boolean; setOpen: (isOpen: boolean) => void; url?: string };

let zoomView: ComponentType<ZoomViewProps> | undefined;

/** The app's own view that shows an image enlarged over the whole window. */
export const getZoomView = (): ComponentType<ZoomViewProps> | undefined => zoomView;

export function registerZoomView(component: ComponentType<ZoomViewProps>): void {
  zoomView = component;
}
