import { useReturnFocus } from '@platform/controls/returnFocus';
import { type NavigationState, useIsFocused, useNavigationState, useRoute } from '@react-navigation/native';
import { type PropsWithChildren, useDeferredValue, useLayoutEffect, useState } from 'react';
import { Provider, useStore } from 'react-redux';
import type { Store } from 'redux';
import { FarBelow } from '@/components/ui/PageContent/PageContent';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { useLasting } from '@/core/utilities/useLasting';

/** The number of screens over one that rests. The screen right below the visible one is ready for a step back. */
const DEEP = 2;

/** The number of screens over a page that gives up its content. */
const FAR = 3;

/** The next screen has this time to be rendered, on a slow phone, too. */
const SETTLE_MS = 3 * ONE_SECOND_IN_MS;

const getDepth = ({ index, routes }: NavigationState, key: string): number =>
  index - routes.findIndex((route) => route.key === key);

/**
 * The global store as one screen sees it: while the screen rests, it is told of no change, unless the customer changes.
 * React can hold back a screen by itself, but several suspended ones keep it busy for ever, and the effects of a hidden
 * `Activity` run again later.
 */
function createScreenStore(store: Store) {
  const readers = new Set<() => void>();
  let isResting = false;
  let session = getSession();
  const subscribe: Store['subscribe'] = (read) => {
    // Otherwise the screen would go on asking for a member who has signed out.
    const stop = store.subscribe(() => (!isResting || session !== getSession()) && read());
    readers.add(read);
    return () => {
      stop();
      readers.delete(read);
    };
  };
  return {
    screenStore: { ...store, subscribe },
    rest(next: boolean) {
      const isWaking = isResting && !next;
      isResting = next;
      session = getSession();
      if (isWaking) for (const read of readers) read();
    },
  };
}

/**
 * A screen of a tab's stack. It rests below others, so that a change costs the same however many of them there are, and
 * takes all changes before the shopper is back.
 */
export function RestingScreen({ children }: PropsWithChildren) {
  const { key } = useRoute();
  const isFocused = useIsFocused();
  const depth = useNavigationState((state) => getDepth(state, key));
  const store = useStore();
  useReturnFocus(depth > 0);
  const [{ rest, screenStore }] = useState(() => createScreenStore(store));
  useLayoutEffect(() => rest(depth >= DEEP), [depth, rest]);
  // The visible screen comes first, also when this one gets its content back before the shopper does.
  const isEmpty = useDeferredValue(useLasting(depth >= FAR, SETTLE_MS)) && !isFocused;
  return (
    <Provider store={screenStore}>
      <FarBelow value={isEmpty}>{children}</FarBelow>
    </Provider>
  );
}
