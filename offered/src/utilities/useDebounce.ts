import { type DependencyList, useMemo } from 'react';
import { throttle } from '@/core/utilities/timing';

/**
 * The app's own `useDebounce`, which guards a function against double taps. The function is stable until a dependency
 * changes. Ignored calls don't extend the wait, unlike on published pages.
 */
export function useDebounce<A extends unknown[], R>(
  run: (...args: A) => R,
  dependencies: DependencyList,
  wait?: number,
): (...args: A) => R | undefined {
  // The compiler would create a new guard for each new function, which would lose the time of the last run.
  'use no memo';
  // biome-ignore lint/correctness/useExhaustiveDependencies: the caller decides when the function counts as a new one.
  return useMemo(() => throttle(run, wait), [wait, ...dependencies]);
}
