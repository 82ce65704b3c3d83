import { useRef } from 'react';

/** Runs a function at once, and not again until there was no call for so many milliseconds. */
export function useDebounce(run: () => void, wait = 0): () => void {
  const calledAt = useRef(Number.NEGATIVE_INFINITY);
  return () => {
    const now = performance.now();
    const isQuiet = now - calledAt.current >= wait;
    calledAt.current = now;
    if (isQuiet) run();
  };
}
