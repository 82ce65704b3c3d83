import { watchOnScreen } from '@platform/layout/onScreen';
import { use, useEffect, useEffectEvent, useState } from 'react';
import type { View } from 'react-native';
import { InViewContext } from './InViewContext';

/** The toolkit's type for the view of a list doesn't tell that it can be measured. */
const isView = (found: unknown): found is View =>
  typeof found === 'object' && found !== null && 'measureInWindow' in found;

/**
 * Whether the shopper can see a view, which may also be scrolled away. What moves by itself asks this, and rests while
 * nobody sees it. With `isWanted` false, the view is not watched, and counts as out of view.
 */
export function useInView(findView: () => unknown, isWanted = true): boolean {
  const isWatched = use(InViewContext) && isWanted;
  const [isOnScreen, setOnScreen] = useState(false);
  const watch = useEffectEvent(() => {
    const view = findView();
    return isView(view) ? watchOnScreen(view, setOnScreen) : undefined;
  });
  useEffect(() => (isWatched ? watch() : undefined), [isWatched]);
  return isWatched && isOnScreen;
}
