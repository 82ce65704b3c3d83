import { type DependencyList, useMemo } from 'react';
import { debounceDelay } from './timing';

/** Guards a function against double taps. The function stays the same until a dependency changes. */
export function useDebounce<A extends unknown[], R>(
  run: (...args: A) => R,
  dependencies: DependencyList,
  wait?: number,
): (...args: A) => R | undefined {
  // The compiler would make a new guard for each new function, which would not know when the last one ran.
  'use no memo';
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller says when the function counts as a new one.
  return useMemo(() => debounceDelay(run, wait), [wait, ...dependencies]);
}
