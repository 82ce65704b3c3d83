import { applyGesture, getDoubleTapFactor, type Point, WHOLE, type Zoom } from '@platform/media/zoom';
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

type Step = Point & { time: number };

type Grip = {
  /** The ids of the one or two fingers on the image. */
  fingers: string;
  isPinch: boolean;
  start: Step & { apart: number };
  /** The image's size and position at the start of the touch. */
  from: Zoom;
  /** The positions of a single finger since its touch. */
  way: Step[];
  apart: number;
  drags?: 'across' | 'upOrDown';
};

/** Up to this distance, a touch may still be a tap instead of a drag. */
const SLOP = 5;
const TAP_MS = 300;
/** The velocity is measured over this last part of the drag. */
const MEMORY_MS = 100;
const GLIDE_MS = 200;
const SMALLEST = 0.5;
const UNMOVED: Release = { dx: 0, dy: 0, vx: 0, vy: 0 };

const image = { height: WINDOW.width, width: WINDOW.width };
const room = { height: Math.max(WINDOW.height, WINDOW.width), width: WINDOW.width };

const fromMiddle = ({ x, y }: Point): Point => ({ x: x - WINDOW.width / 2, y: y - getScreenHeight() / 2 });

function getRelease({ start, way }: Grip, now: number): Release {
  const last = way.at(-1) ?? start;
  const [before = last] = way.filter(({ time }) => now - time < MEMORY_MS);
  const time = Math.max(1, last.time - before.time);
  return {
    dx: last.x - start.x,
    dy: last.y - start.y,
    vx: (last.x - before.x) / time,
    vy: (last.y - before.y) / time,
  };
}

/**
 * An image in the zoom that follows the shopper's fingers. Two fingers or a double tap enlarge it, and one finger moves
 * an enlarged image. At the original size, one finger drags the gallery.
 */
export function createImageGesture() {
  const scale = new Animated.Value(1);
  const position = new Animated.ValueXY();
  let zoom = WHOLE;
  let grip: Grip | undefined;
  /** Whether one finger of a pinch is still down. It must neither tap nor drag the gallery. */
  let isLeftOver = false;
  let lastTap = Number.NEGATIVE_INFINITY;

  const show = (next: Zoom) => {
    zoom = next;
    scale.setValue(next.scale);
    position.setValue(next);
  };
  const glideTo = (next: Zoom) => {
    zoom = next;
    const timing = { duration: GLIDE_MS, useNativeDriver: false };
    Animated.parallel([
      Animated.timing(scale, { ...timing, toValue: next.scale }),
      Animated.timing(position, { ...timing, toValue: { x: next.x, y: next.y } }),
    ]).start();
  };

  const tap = ({ start }: Grip, now: number) => {
    const isSecond = now - lastTap < TAP_MS;
    lastTap = isSecond ? Number.NEGATIVE_INFINITY : now;
    const gesture = { factor: getDoubleTapFactor(zoom), focus: fromMiddle(start) };
    if (isSecond) glideTo(applyGesture(zoom, gesture, image, room));
  };

  const letGo = (now: number, isLast: boolean, reports: GestureCallbacks) => {
    if (!grip) return;
    const { apart, drags, from, isPinch, start, way } = grip;
    if (isPinch) {
      if (zoom.scale < 1) glideTo(WHOLE);
      reports.onZoomRelease(apart - start.apart / from.scale);
    } else if (drags) {
      // A second finger cancels the drag.
      reports.onMoveRelease(isLast ? getRelease(grip, now) : UNMOVED, drags === 'across');
    } else if (isLast && !isLeftOver && way.length === 0) tap(grip, now);
  };

  const pinch = ({ from, start }: Grip, { apart, x, y }: Grip['start']) => {
    const factor = apart / Math.max(1, start.apart);
    const moved = { x: x - start.x, y: y - start.y };
    const asked = from.scale * factor;
    if (asked < 1) show({ ...WHOLE, scale: Math.max(SMALLEST, asked) });
    else show(applyGesture(from, { factor, focus: fromMiddle(start), moved }, image, room));
  };

  const drag = (held: Grip, at: Step, reports: GestureCallbacks) => {
    const moved = { x: at.x - held.start.x, y: at.y - held.start.y };
    if (held.way.length === 0 && Math.hypot(moved.x, moved.y) < SLOP) return;
    held.way.push(at);
    if (held.from.scale > 1) return show(applyGesture(held.from, { moved }, image, room));
    if (isLeftOver) return;
    held.drags ??= Math.abs(moved.x) > Math.abs(moved.y) ? 'across' : 'upOrDown';
    if (held.drags === 'across') reports.onItemMoveOutX(moved.x);
    else reports.onItemMoveOutY(moved.y);
  };

  return {
    style: { transform: [...position.getTranslateTransform(), { scale }] },

    /** Receives all touches on the image each time that one of them starts, moves, or ends. */
    follow: (touches: Finger[], time: number, reports: GestureCallbacks): void => {
      const holding = touches.slice(0, 2);
      const fingers = holding.map(({ identifier }) => identifier).join();
      const at = { ...measureFingers(holding), time };
      const isPinch = holding.length > 1;
      if (grip?.fingers === fingers) {
        grip.apart = at.apart;
        if (isPinch) pinch(grip, at);
        else drag(grip, at, reports);
        return;
      }
      const isLast = holding.length === 0;
      letGo(time, isLast, reports);
      isLeftOver = !isLast && (isLeftOver || isPinch);
      grip = isLast ? undefined : { apart: at.apart, fingers, from: zoom, isPinch, start: at, way: [] };
    },
    /** Called when the system interrupts the gesture. */
    drop: (reports: GestureCallbacks): void => {
      if (grip?.drags) reports.onMoveRelease(UNMOVED, grip.drags === 'across');
      grip = undefined;
      if (zoom.scale < 1) glideTo(WHOLE);
    },
    makeWhole: (): void => {
      grip = undefined;
      if (zoom !== WHOLE) glideTo(WHOLE);
    },
  };
}
