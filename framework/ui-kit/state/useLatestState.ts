import { useLayoutEffect, useRef, useState } from 'react';

/**
 * A state for handlers that stay the same when it changes, so that what is rendered with them need not be rendered
 * again. Each call reads the latest value, even before it has been rendered.
 */
export function useLatestState<T>(initial: T) {
  const [state, setState] = useState(initial);
  const latest = useRef(state);
  // Runs after every drawing, because the state may have been set back to the value rendered before.
  useLayoutEffect(() => {
    latest.current = state;
  });
  return {
    state,
    /** Sets the state while the component is rendered. */
    setState,
    getLatest: () => latest.current,
    change: (next: T) => {
      latest.current = next;
      setState(next);
    },
  };
}
