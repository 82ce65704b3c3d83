import type { NativeTouchEvent } from 'react-native';

export type Finger = Pick<NativeTouchEvent, 'identifier' | 'pageX' | 'pageY'>;

/** Returns the midpoint of the first two fingers and the distance between them. A single finger is its own midpoint. */
export function measureFingers([first, second = first]: Finger[]) {
  if (!first || !second) return { x: 0, y: 0, distance: 0 };
  return {
    x: (first.pageX + second.pageX) / 2,
    y: (first.pageY + second.pageY) / 2,
    distance: Math.hypot(first.pageX - second.pageX, first.pageY - second.pageY),
  };
}
