import { applyGesture, getDoubleTapFactor, INITIAL_ZOOM, type Point, type Zoom } from '@platform/media/zoom';
import { Animated } from 'react-native';
import { type Finger, measureFingers } from './fingers';
import { getScreenHeight, WINDOW } from './layout';

/** The distance of a finished drag, and its velocity in points per millisecond. */
export type Release = { dx: number; dy: number; vx: number; vy: number };

export type GestureCallbacks = {
  /** One finger drags an image that is not enlarged. */
  onItemMoveOutX: (dx: number) => void;
  onItemMoveOutY: (dy: number) => void;
  onMoveRelease: (release: Release, isHorizontal: boolean) => void;
  /**
   * Two fingers have been lifted. `amount` is how many points farther apart they are than at the image's original size.
   */
  onZoomRelease: (amount: number) => void;
};

type TimedPoint = Point & { time: number };

type ActiveGesture = {
  /** The ids of the one or two fingers on the image. */
  fingers: string;
  isPinch: boolean;
  start: TimedPoint & { distance: number };
  /** The image's size and position at the start of the touch. */
  from: Zoom;
  /** The positions of a single finger since its touch. */
  path: TimedPoint[];
  distance: number;
  dragDirection?: 'horizontal' | 'vertical';
};

/** Up to this distance, a touch may still be a tap instead of a drag. */
const TAP_SLOP = 5;
const TAP_MS = 300;
/** The velocity is measured over this last part of the drag. */
const VELOCITY_WINDOW_MS = 100;
const ANIMATION_MS = 200;
const MIN_SCALE = 0.5;
const NO_MOVEMENT: Release = { dx: 0, dy: 0, vx: 0, vy: 0 };

const image = { height: WINDOW.width, width: WINDOW.width };
const viewport = { height: Math.max(WINDOW.height, WINDOW.width), width: WINDOW.width };

const toCenterOffset = ({ x, y }: Point): Point => ({
  x: x - WINDOW.width / 2,
  y: y - getScreenHeight() / 2,
});

function getRelease({ start, path }: ActiveGesture, now: number): Release {
  const last = path.at(-1) ?? start;
  const [before = last] = path.filter(({ time }) => now - time < VELOCITY_WINDOW_MS);
  const time = Math.max(1, last.time - before.time);
  return {
    dx: last.x - start.x,
    dy: last.y - start.y,
    vx: (last.x - before.x) / time,
    vy: (last.y - before.y) / time,
  };
}

/**
 * A full-screen image that follows the shopper's fingers. Two fingers or a double tap enlarge it, and one finger moves
 * an enlarged image. At the original size, one finger drags the gallery.
 */
export function createImageGesture() {
  const scale = new Animated.Value(1);
  const position = new Animated.ValueXY();
  let zoom = INITIAL_ZOOM;
  let activeGesture: ActiveGesture | undefined;
  /** Whether one finger of a pinch is still down. It must neither tap nor drag the gallery. */
  let isRemainingFinger = false;
  let lastTap = Number.NEGATIVE_INFINITY;

  const setZoom = (next: Zoom) => {
    zoom = next;
    scale.setValue(next.scale);
    position.setValue(next);
  };
  const animateTo = (next: Zoom) => {
    zoom = next;
    const timing = { duration: ANIMATION_MS, useNativeDriver: false };
    Animated.parallel([
      Animated.timing(scale, { ...timing, toValue: next.scale }),
      Animated.timing(position, { ...timing, toValue: { x: next.x, y: next.y } }),
    ]).start();
  };

  const tap = ({ start }: ActiveGesture, now: number) => {
    const isSecond = now - lastTap < TAP_MS;
    lastTap = isSecond ? Number.NEGATIVE_INFINITY : now;
    const gesture = { factor: getDoubleTapFactor(zoom), focus: toCenterOffset(start) };
    if (isSecond) animateTo(applyGesture(zoom, gesture, image, viewport));
  };

  const endGesture = (now: number, isReleased: boolean, callbacks: GestureCallbacks) => {
    if (!activeGesture) return;
    const { distance, dragDirection, from, isPinch, start, path } = activeGesture;
    if (isPinch) {
      if (zoom.scale < 1) animateTo(INITIAL_ZOOM);
      callbacks.onZoomRelease(distance - start.distance / from.scale);
    } else if (dragDirection) {
      // A second finger cancels the drag.
      callbacks.onMoveRelease(
        isReleased ? getRelease(activeGesture, now) : NO_MOVEMENT,
        dragDirection === 'horizontal',
      );
    } else if (isReleased && !isRemainingFinger && path.length === 0) tap(activeGesture, now);
  };

  const pinch = ({ from, start }: ActiveGesture, { distance, x, y }: ActiveGesture['start']) => {
    const factor = distance / Math.max(1, start.distance);
    const translation = { x: x - start.x, y: y - start.y };
    const requestedScale = from.scale * factor;
    if (requestedScale < 1) setZoom({ ...INITIAL_ZOOM, scale: Math.max(MIN_SCALE, requestedScale) });
    else setZoom(applyGesture(from, { factor, focus: toCenterOffset(start), translation }, image, viewport));
  };

  const drag = (current: ActiveGesture, point: TimedPoint, callbacks: GestureCallbacks) => {
    const translation = { x: point.x - current.start.x, y: point.y - current.start.y };
    if (current.path.length === 0 && Math.hypot(translation.x, translation.y) < TAP_SLOP) return;
    current.path.push(point);
    if (current.from.scale > 1) return setZoom(applyGesture(current.from, { translation }, image, viewport));
    if (isRemainingFinger) return;
    current.dragDirection ??= Math.abs(translation.x) > Math.abs(translation.y) ? 'horizontal' : 'vertical';
    if (current.dragDirection === 'horizontal') callbacks.onItemMoveOutX(translation.x);
    else callbacks.onItemMoveOutY(translation.y);
  };

  return {
    style: { transform: [...position.getTranslateTransform(), { scale }] },

    /** Receives all touches on the image each time that one of them starts, moves, or ends. */
    follow: (touches: Finger[], time: number, callbacks: GestureCallbacks): void => {
      const activeTouches = touches.slice(0, 2);
      const fingers = activeTouches.map(({ identifier }) => identifier).join();
      const point = { ...measureFingers(activeTouches), time };
      const isPinch = activeTouches.length > 1;
      if (activeGesture?.fingers === fingers) {
        activeGesture.distance = point.distance;
        if (isPinch) pinch(activeGesture, point);
        else drag(activeGesture, point, callbacks);
        return;
      }
      const isReleased = activeTouches.length === 0;
      endGesture(time, isReleased, callbacks);
      isRemainingFinger = !isReleased && (isRemainingFinger || isPinch);
      activeGesture = isReleased
        ? undefined
        : { distance: point.distance, fingers, from: zoom, isPinch, start: point, path: [] };
    },
    /** Called when the system interrupts the gesture. */
    cancel: (callbacks: GestureCallbacks): void => {
      if (activeGesture?.dragDirection)
        callbacks.onMoveRelease(NO_MOVEMENT, activeGesture.dragDirection === 'horizontal');
      activeGesture = undefined;
      if (zoom.scale < 1) animateTo(INITIAL_ZOOM);
    },
    resetZoom: (): void => {
      activeGesture = undefined;
      if (zoom !== INITIAL_ZOOM) animateTo(INITIAL_ZOOM);
    },
  };
}
