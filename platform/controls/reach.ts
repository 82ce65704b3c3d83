import { useRef } from 'react';
import type { View } from 'react-native';

/** Props for a view that may be out of view: the Tab key and a screen reader then skip what lies in it. */
export function useReach(isInSight: boolean) {
  const ref = useRef<View>(null);
  return { ref, ...(!isInSight && { 'aria-hidden': true, inert: true }) };
}
