import { watchOnScreen } from '@platform/layout/onScreen';
import { use, useEffect, useEffectEvent, useState } from 'react';
import type { View } from 'react-native';
import { InViewContext } from './InViewContext';

/** The type of a list's native view doesn't show that it can be measured. */
const isView = (value: unknown): value is View =>
  typeof value === 'object' && value !== null && 'measureInWindow' in value;

/**
 * Returns whether a view is visible, and not scrolled out of view. Used to pause animations. With `isEnabled` false,
 * the view is not observed, and counts as invisible.
 */
export function useInView(findView: () => unknown, isEnabled = true): boolean {
  const isObserved = use(InViewContext) && isEnabled;
  const [isOnScreen, setOnScreen] = useState(false);
  const watch = useEffectEvent(() => {
    const view = findView();
    return isView(view) ? watchOnScreen(view, setOnScreen) : undefined;
  });
  useEffect(() => (isObserved ? watch() : undefined), [isObserved]);
  return isObserved && isOnScreen;
}
