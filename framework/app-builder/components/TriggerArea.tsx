import { Pressable } from '@platform/controls/pressable';
import { useLayoutEffect, useRef } from 'react';
import { isEqual } from '../dql/pipes/isEqual';
import { deliverDrafts } from '../forms/inputs/useDraft';
import { useAnchorRef } from './anchors';
import type { CommonProps } from './commonProps';

/** Runs a press handler with the latest texts of the page's fields, including those typed just before. */
function usePress(act: () => void): () => void {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return () => {
    // The handler may read the form, whose new texts arrive only with the next render.
    if (deliverDrafts()) setTimeout(() => latest.current());
    else act();
  };
}

const ONE_PRESS_MS = 500;

/**
 * Returns a function that reports whether a tap is a new press. The second tap of a double tap is not, unless its
 * subject has changed.
 */
export function useNewPress(): (about?: unknown) => boolean {
  const last = useRef<{ about?: unknown; at: number }>({ at: Number.NEGATIVE_INFINITY });
  return (about) => {
    const now = performance.now();
    if (now - last.current.at < ONE_PRESS_MS && isEqual(about, last.current.about)) return false;
    last.current = { about, at: now };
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
