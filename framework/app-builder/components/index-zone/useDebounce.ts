import { useRef } from 'react';

/** Runs at once, and not again before it has been left alone for so many milliseconds. */
export function useDebounce(run: () => void, wait = 0): () => void {
  const calledAt = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = performance.now();
    const isQuiet = now - calledAt.current >= wait;
    calledAt.current = now;
    if (isQuiet) run();
  };
}
