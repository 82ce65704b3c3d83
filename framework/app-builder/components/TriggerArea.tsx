import { Pressable } from '@platform/controls/pressable';
import { useLayoutEffect, useRef } from 'react';
import { isEqual } from '../dql/pipes/isEqual';
import { flushDrafts } from '../forms/inputs/useDraft';
import { useAnchorRef } from './AnchorView';
import type { CommonProps } from './commonProps';

/** Returns a press handler that first commits the pending input of the page's text fields. */
function usePress(onPress: () => void): () => void {
  const latest = useRef(onPress);
  useLayoutEffect(() => {
    latest.current = onPress;
  });
  return () => {
    // The handler may read values of the form, which are updated with the next render.
    if (flushDrafts()) setTimeout(() => latest.current());
    else onPress();
  };
}

const DOUBLE_TAP_MS = 500;

/** Returns a function to call at each press: it returns false for the second tap of a double tap on the same target. */
export function useDoubleTapGuard(): (target?: unknown) => boolean {
  const last = useRef<{ target?: unknown; at: number }>({ at: Number.NEGATIVE_INFINITY });
  return (target) => {
    const now = performance.now();
    if (now - last.current.at < DOUBLE_TAP_MS && isEqual(target, last.current.target)) return false;
    last.current = { target, at: now };
    return true;
  };
}

type Props = CommonProps & {
  /** The opacity while pressed. By default, it does not change. */
  activeOpacity?: number;
  onPress: () => void;
};

/** A pressable area of a page. */
export const TriggerArea = ({ onPress, ...area }: Props) => (
  <Pressable
    accessibilityRole="button"
    activeOpacity={1}
    {...area}
    onPress={usePress(onPress)}
    ref={useAnchorRef(area.nativeID)}
  />
);
