import { type DependencyList, useMemo } from 'react';
import { debounceDelay } from './timing';

/** The function guarded against double taps; it stays as it was first given until a dependency changes. */
export function useDebounce<A extends unknown[], R>(
  run: (...args: A) => R,
  dependencies: DependencyList,
  wait?: number,
): (...args: A) => R | undefined {
  // The compiler would rebuild the guard with each new function, and so forget when it last ran.
  'use no memo';
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when the function counts as a new one.
  return useMemo(() => debounceDelay(run, wait), [wait, ...dependencies]);
}
