import type { ImageSize } from './cachedImage.types';

/**
 * Calculates the size and position of a zoomable image: it is scaled by `scale` from its center, and moved by `x` and
 * `y`. The functions also run as worklets.
 */
export type Zoom = { scale: number; x: number; y: number };

export const INITIAL_ZOOM: Zoom = { scale: 1, x: 0, y: 0 };
const MAX_SCALE = 4;
const DOUBLE_TAP_SCALE = 2;

/** Limits a movement along one axis, so that the image's edge does not enter its box. */
function clampMove(move: number, imageLength: number, box: number): number {
  'worklet';
  const limit = Math.max(0, (imageLength - box) / 2);
  return Math.min(limit, Math.max(-limit, move));
}

/** Keeps an enlarged image from leaving its box. */
function keepInside({ scale, x, y }: Zoom, image: ImageSize, box: ImageSize): Zoom {
  'worklet';
  const totalScale = Math.min(box.width / image.width, box.height / image.height) * scale;
  return {
    scale,
    x: clampMove(x, image.width * totalScale, box.width),
    y: clampMove(y, image.height * totalScale, box.height),
  };
}

export type Point = { x: number; y: number };

export type Gesture = {
  /** The ratio of the fingers' distance to that at `zoom`. */
  factor?: number;
  /** The point between the fingers, relative to the center of the box. It stays in place. */
  focus?: Point;
  translation?: Point;
};

export function applyGesture(zoom: Zoom, gesture: Gesture, image: ImageSize, box: ImageSize): Zoom {
  'worklet';
  const { factor = 1, focus = { x: 0, y: 0 }, translation = { x: 0, y: 0 } } = gesture;
  const scale = Math.min(MAX_SCALE, Math.max(1, zoom.scale * factor));
  const growth = scale / zoom.scale;
  const x = focus.x - (focus.x - zoom.x) * growth + translation.x;
  const y = focus.y - (focus.y - zoom.y) * growth + translation.y;
  return keepInside({ scale, x, y }, image, box);
}

/** Returns the factor for a double tap, which enlarges an image, or shows the whole of an enlarged one again. */
export function getDoubleTapFactor({ scale }: Zoom): number {
  'worklet';
  return scale > 1 ? 1 / scale : DOUBLE_TAP_SCALE;
}
