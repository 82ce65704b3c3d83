/*
 * Runs an endless rotation through the Web Animations API while `isTurning` holds, and cancels it
 * when that or the period changes, which puts the element back upright.
 */
import { getElement } from '@platform/layout/getElement';
import { useEffect, useRef } from 'react';
import { View } from 'react-native';
import type { TurningProps } from './turning.types';

/** Turned by the browser itself, and not by a script for each frame. */
export function Turning({ children, isTurning, periodMs, style }: TurningProps) {
  const view = useRef<View>(null);
  useEffect(() => {
    const element = getElement(view.current);
    if (!isTurning || !element) return;
    const turning = element.animate(
      { transform: ['rotate(0deg)', 'rotate(360deg)'] },
      { duration: periodMs, iterations: Number.POSITIVE_INFINITY },
    );
    // Counts from the start of the page's timeline, not from this call. With a period of 1000 ms,
    // each such view is at 90 degrees at 2250 ms.
    turning.startTime = 0;
    return () => turning.cancel();
  }, [isTurning, periodMs]);
  return (
    <View ref={view} style={style}>
      {children}
    </View>
  );
}
