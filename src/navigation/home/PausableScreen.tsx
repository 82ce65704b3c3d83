import { useReturnFocus } from '@platform/controls/returnFocus';
import { type NavigationState, useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useDeferredValue, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { Store } from 'redux';
import { ContentUnmountedContext } from '@/components/ui/PageContent';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';

/** From this depth in the stack, a screen is paused. The screen directly below the visible one stays up to date. */
const PAUSE_DEPTH = 2;

/** From this depth, a page unmounts its content. */
const UNMOUNT_DEPTH = 3;

/** The delay before unmounting, so that the next screen can render first. */
const SETTLE_MS = 3 * ONE_SECOND_IN_MS;

const getDepth = ({ index, routes }: NavigationState, key: string): number =>
  index - routes.findIndex((route) => route.key === key);

/**
 * Wraps the global store for a screen: a paused screen gets no updates, unless the customer changes. The alternatives
 * have drawbacks: several suspended screens keep React busy, and a hidden `Activity` runs its effects again later.
 */
function createScreenStore(store: Store) {
  const listeners = new Set<() => void>();
  let isPaused = false;
  let session = getSession();
  const subscribe: Store['subscribe'] = (listener) => {
    // After a sign-out, the screen must not request the previous member's data.
    const unsubscribe = store.subscribe(() => (!isPaused || session !== getSession()) && listener());
    listeners.add(listener);
    return () => {
      unsubscribe();
      listeners.delete(listener);
    };
  };
  return {
    screenStore: { ...store, subscribe },
    setPaused(paused: boolean) {
      const isResuming = isPaused && !paused;
      isPaused = paused;
      session = getSession();
      if (isResuming) for (const listener of listeners) listener();
    },
  };
}

/**
 * A screen of a tab's stack. It is paused below other screens, so that updates don't get slower with each open screen,
 * and catches up before it is visible again.
 */
export function PausableScreen({ children }: PropsWithChildren) {
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const depth = useNavigationState((state) => getDepth(state, key));
  const store = useStore();
  useReturnFocus(depth > 0);
  const [{ setPaused, screenStore }] = useState(() => createScreenStore(store));
  useLayoutEffect(() => setPaused(depth >= PAUSE_DEPTH), [depth, setPaused]);
  // Deferred, so that the visible screen renders first.
  const isEmpty = useDeferredValue(useIsTrueFor(depth >= UNMOUNT_DEPTH, SETTLE_MS)) && !isFocused;
  return (
    <Provider store={screenStore}>
      <ContentUnmountedContext value={isEmpty}>{children}</ContentUnmountedContext>
    </Provider>
  );
}
