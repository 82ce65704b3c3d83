import { lateComponent } from '@platform/network/lateComponent';

/** An image that can be enlarged with two fingers. Its code loads with the first one that is shown. */
export const ZoomableImage = lateComponent(async () => ({
  default: (await import('@platform/media/zoomableImage')).ZoomableImage,
}));
