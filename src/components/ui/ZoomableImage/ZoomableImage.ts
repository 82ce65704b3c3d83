import { lateComponent } from '@platform/lateComponent';

/** An image that fingers enlarge. It comes with the first one that is looked at from close by. */
export const ZoomableImage = lateComponent(async () => ({
  default: (await import('@platform/zoomableImage')).ZoomableImage,
}));
