import { type DependencyList, useMemo } from 'react';
import { debounceDelay } from '@/core/utilities/timing';

/**
 * The app's own `useDebounce`, which guards a function against double taps. The function stays the same until a
 * dependency changes. A call that is ignored does not make the wait longer, as it does on published pages.
 */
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
