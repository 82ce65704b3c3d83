import type { PictureSize } from './cachedImage.types';

/**
 * How a zoomable image is drawn: enlarged `scale` times about its middle and moved by `x` and `y`. The functions also
 * run on the platform's animation side.
 */
export type Zoom = { scale: number; x: number; y: number };

export const WHOLE: Zoom = { scale: 1, x: 0, y: 0 };
const MAX_SCALE = 4;
const DOUBLE_TAP_SCALE = 2;

/** How far the image may move along one axis: until its edge meets that of its box. */
function clampMove(move: number, drawn: number, box: number): number {
  'worklet';
  const limit = Math.max(0, (drawn - box) / 2);
  return Math.min(limit, Math.max(-limit, move));
}

/** Keeps the picture, fitted whole into its box before it is enlarged, from leaving the box. */
function keepInside({ scale, x, y }: Zoom, picture: PictureSize, box: PictureSize): Zoom {
  'worklet';
  const fit = Math.min(box.width / picture.width, box.height / picture.height) * scale;
  return {
    scale,
    x: clampMove(x, picture.width * fit, box.width),
    y: clampMove(y, picture.height * fit, box.height),
  };
}

export type Point = { x: number; y: number };

export type Gesture = {
  /** By how much the fingers have moved apart since the last step. */
  factor?: number;
  /** The point that stays under the fingers, measured from the middle of the box. */
  focus?: Point;
  moved?: Point;
};

export function applyGesture(zoom: Zoom, gesture: Gesture, picture: PictureSize, box: PictureSize): Zoom {
  'worklet';
  const { factor = 1, focus = { x: 0, y: 0 }, moved = { x: 0, y: 0 } } = gesture;
  const scale = Math.min(MAX_SCALE, Math.max(1, zoom.scale * factor));
  const grown = scale / zoom.scale;
  const x = focus.x - (focus.x - zoom.x) * grown + moved.x;
  const y = focus.y - (focus.y - zoom.y) * grown + moved.y;
  return keepInside({ scale, x, y }, picture, box);
}

/** A double tap enlarges a whole image about the tapped point, and makes an enlarged one whole again. */
export function getDoubleTapFactor({ scale }: Zoom): number {
  'worklet';
  return scale > 1 ? 1 / scale : DOUBLE_TAP_SCALE;
}
