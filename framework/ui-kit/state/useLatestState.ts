import { useLayoutEffect, useRef, useState } from 'react';

/**
 * A state for handlers that stay the same when it changes, so that what is drawn with them need not be drawn again. Each
 * call reads the latest value, even before it has been drawn.
 */
export function useLatestState<T>(initial: T) {
  const [state, setState] = useState(initial);
  const latest = useRef(state);
  // Runs after every drawing, because the state may have been set back to the value drawn before.
  useLayoutEffect(() => {
    latest.current = state;
  });
  return {
    state,
    /** Sets the state while the component is drawn. */
    setState,
    getLatest: () => latest.current,
    change: (next: T) => {
      latest.current = next;
      setState(next);
    },
  };
}
