import { useReturnFocus } from '@platform/controls/returnFocus';
import { type NavigationState, useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useDeferredValue, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { Store } from 'redux';
import { ContentUnmountedContext } from '@/components/ui/PageContent/PageContent';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

/** From this depth in the stack, a screen gets no store updates. The one below the visible screen stays up to date. */
const RESTING_DEPTH = 2;

/** From this depth, a page unmounts its content. */
const UNMOUNTING_DEPTH = 3;

/** The delay before unmounting, so that the next screen can render first. */
const SETTLE_MS = 3 * ONE_SECOND_IN_MS;

const getDepth = ({ index, routes }: NavigationState, key: string): number =>
  index - routes.findIndex((route) => route.key === key);

/**
 * Creates a screen's view of the global store: while the screen rests, it gets no updates, unless the customer changes.
 * React can suspend a screen by itself, but several suspended ones keep it busy forever, and the effects of a hidden
 * `Activity` run again later.
 */
function createScreenStore(store: Store) {
  const listeners = new Set<() => void>();
  let isResting = false;
  let session = getSession();
  const subscribe: Store['subscribe'] = (read) => {
    // Otherwise the screen would keep requesting data of a member who has signed out.
    const stop = store.subscribe(() => (!isResting || session !== getSession()) && read());
    listeners.add(read);
    return () => {
      stop();
      listeners.delete(read);
    };
  };
  return {
    screenStore: { ...store, subscribe },
    rest(next: boolean) {
      const isWaking = isResting && !next;
      isResting = next;
      session = getSession();
      if (isWaking) for (const read of listeners) read();
    },
  };
}

/**
 * A screen of a tab's stack. It rests below others, so that the cost of a change doesn't depend on their number, and
 * gets all changes before the shopper is back.
 */
export function RestingScreen({ children }: PropsWithChildren) {
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const depth = useNavigationState((state) => getDepth(state, key));
  const store = useStore();
  useReturnFocus(depth > 0);
  const [{ rest, screenStore }] = useState(() => createScreenStore(store));
  useLayoutEffect(() => rest(depth >= RESTING_DEPTH), [depth, rest]);
  // The visible screen comes first, even if this one gets its content back before the shopper returns.
  const isEmpty = useDeferredValue(useIsTrueFor(depth >= UNMOUNTING_DEPTH, SETTLE_MS)) && !isFocused;
  return (
    <Provider store={screenStore}>
      <ContentUnmountedContext value={isEmpty}>{children}</ContentUnmountedContext>
    </Provider>
  );
}
