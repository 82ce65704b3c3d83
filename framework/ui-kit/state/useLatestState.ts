import { useLayoutEffect, useRef, useState } from 'react';

/**
 * A state with stable handlers, so that components that use them don't re-render when it changes. `getLatest` returns
 * the current value, even before it has been rendered.
 */
export function useLatestState<T>(initial: T) {
  const [state, setState] = useState(initial);
  const latest = useRef(state);
  // Runs after every render, because the state may have been reset to the value rendered before.
  useLayoutEffect(() => {
    latest.current = state;
  });
  return {
    state,
    /** Sets the state during rendering. */
    setState,
    getLatest: () => latest.current,
    change: (next: T) => {
      latest.current = next;
      setState(next);
    },
  };
}
