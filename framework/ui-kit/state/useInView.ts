import { isView } from '@platform/controls/isView';
import { watchOnScreen } from '@platform/layout/onScreen';
import { use, useEffect, useEffectEvent, useState } from 'react';
import { InViewContext } from './InViewContext';

/**
 * Returns whether a view is visible, and not scrolled out of view. Used to pause animations. With `isEnabled` false,
 * the view is not observed, and counts as invisible.
 */
export function useInView(findView: () => object | null | undefined, isEnabled = true): boolean {
  const isObserved = use(InViewContext) && isEnabled;
  const [isOnScreen, setOnScreen] = useState(false);
  const watch = useEffectEvent(() => {
    const view = findView();
    return isView(view) ? watchOnScreen(view, setOnScreen) : undefined;
  });
  useEffect(() => (isObserved ? watch() : undefined), [isObserved]);
  return isObserved && isOnScreen;
}
