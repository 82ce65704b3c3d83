import { Pressable } from '@platform/controls/pressable';
import { useLayoutEffect, useRef } from 'react';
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

/** Tells whether a tap begins a new press. The second tap of a double tap counts as part of the first. */
export function useNewPress(): () => boolean {
  const pressedAt = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = performance.now();
    if (now - pressedAt.current < ONE_PRESS_MS) return false;
    pressedAt.current = now;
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
