import { applyGesture, getDoubleTapFactor, type Point, WHOLE, type Zoom } from '@platform/zoom';
import { Animated } from 'react-native';
import { type Finger, measureFingers } from './fingers';
import { getScreenHeight, WINDOW } from './layout';

/** How a finger leaves a picture that it has dragged: how far from its start, and how fast in points a millisecond. */
export type Release = { dx: number; dy: number; vx: number; vy: number };

export type PictureReports = {
  /** One finger drags the picture, whole as it is, to the side. */
  onItemMoveOutX: (dx: number) => void;
  onItemMoveOutY: (dy: number) => void;
  onMoveRelease: (release: Release, isHorizontal: boolean) => void;
  /** Two fingers have let go: so much further apart, in points, than where they hold the picture whole. */
  onZoomRelease: (amount: number) => void;
};

type Step = Point & { time: number };

type Grip = {
  /** Which fingers hold it: one or two. */
  fingers: string;
  isPinch: boolean;
  start: Step & { apart: number };
  /** The picture as they found it. */
  from: Zoom;
  /** Where one finger has been since. */
  way: Step[];
  apart: number;
  drags?: 'across' | 'upOrDown';
};

/** How far a finger goes before it drags: until then it may mean to tap. */
const SLOP = 5;
const TAP_MS = 300;
/** How much of its way tells how fast a finger is when it lets go. */
const MEMORY_MS = 100;
const GLIDE_MS = 200;
const SMALLEST = 0.5;
const UNMOVED: Release = { dx: 0, dy: 0, vx: 0, vy: 0 };

const picture = { height: WINDOW.width, width: WINDOW.width };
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
 * A picture in the shopper's fingers. Two enlarge it, and a double tap does; one moves it around then. While it is whole,
 * one finger drags the gallery.
 */
export function createHeldPicture() {
  const scale = new Animated.Value(1);
  const position = new Animated.ValueXY();
  let zoom = WHOLE;
  let grip: Grip | undefined;
  /** The finger that is left over from two means nothing by itself. */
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
    if (isSecond) glideTo(applyGesture(zoom, gesture, picture, room));
  };

  const letGo = (now: number, isLast: boolean, reports: PictureReports) => {
    if (!grip) return;
    const { apart, drags, from, isPinch, start, way } = grip;
    if (isPinch) {
      if (zoom.scale < 1) glideTo(WHOLE);
      reports.onZoomRelease(apart - start.apart / from.scale);
    } else if (drags) {
      // Where a second finger joins in, the drag was none.
      reports.onMoveRelease(isLast ? getRelease(grip, now) : UNMOVED, drags === 'across');
    } else if (isLast && !isLeftOver && way.length === 0) tap(grip, now);
  };

  const pinch = ({ from, start }: Grip, { apart, x, y }: Grip['start']) => {
    const factor = apart / Math.max(1, start.apart);
    const moved = { x: x - start.x, y: y - start.y };
    const asked = from.scale * factor;
    if (asked < 1) show({ ...WHOLE, scale: Math.max(SMALLEST, asked) });
    else show(applyGesture(from, { factor, focus: fromMiddle(start), moved }, picture, room));
  };

  const drag = (held: Grip, at: Step, reports: PictureReports) => {
    const moved = { x: at.x - held.start.x, y: at.y - held.start.y };
    if (held.way.length === 0 && Math.hypot(moved.x, moved.y) < SLOP) return;
    held.way.push(at);
    if (held.from.scale > 1) return show(applyGesture(held.from, { moved }, picture, room));
    if (isLeftOver) return;
    held.drags ??= Math.abs(moved.x) > Math.abs(moved.y) ? 'across' : 'upOrDown';
    if (held.drags === 'across') reports.onItemMoveOutX(moved.x);
    else reports.onItemMoveOutY(moved.y);
  };

  return {
    style: { transform: [...position.getTranslateTransform(), { scale }] },

    /** Told of all the fingers on it whenever one comes, moves or goes. */
    follow: (touches: Finger[], time: number, reports: PictureReports): void => {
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
    /** The system has taken the fingers away. */
    drop: (reports: PictureReports): void => {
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
