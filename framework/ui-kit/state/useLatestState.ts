import { useLayoutEffect, useRef, useState } from 'react';

/** A state that each press finds as the press before has left it, whether that has been drawn or not. */
export function useLatestState<T>(initial: T) {
  const [state, setState] = useState(initial);
  const latest = useRef(state);
  // After every drawing: the state may have been set back to what was drawn before.
  useLayoutEffect(() => {
    latest.current = state;
  });
  return {
    state,
    /** For use while drawing. */
    setState,
    getLatest: () => latest.current,
    change: (next: T) => {
      latest.current = next;
      setState(next);
    },
  };
}
