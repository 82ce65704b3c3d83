import { Pressable } from '@platform/controls/pressable';
import { useLayoutEffect, useRef } from 'react';
import { isEqual } from '../dql/pipes/isEqual';
import { deliverDrafts } from '../forms/inputs/useDraft';
import { useAnchorRef } from './anchors';
import type { CommonProps } from './commonProps';

/** Lets a press act on the texts that the page's fields show, even on those typed a moment ago. */
function usePress(act: () => void): () => void {
  const latest = useRef(act);
  useLayoutEffect(() => {
    latest.current = act;
  });
  return () => {
    // The pressed part may read the form, and is given the new texts only after this press.
    if (deliverDrafts()) setTimeout(() => latest.current());
    else act();
  };
}

const ONE_PRESS_MS = 500;

/**
 * Tells whether a tap begins a new press. The second tap of a double tap counts as part of the first, unless it is
 * about something else by then.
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
  /** The opacity while pressed. By default the area does not show the press. */
  activeOpacity?: number;
  onPress: () => void;
};

/** An area of a page that acts when it is pressed. */
export const TriggerArea = ({ onPress, ...area }: Props) => (
  <Pressable
    accessibilityRole="button"
    activeOpacity={1}
    {...area}
    onPress={usePress(onPress)}
    ref={useAnchorRef(area.nativeID)}
  />
);
