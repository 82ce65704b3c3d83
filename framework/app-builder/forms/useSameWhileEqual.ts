import { useState } from 'react';
import { isEqual } from '../dql/pipes/isEqual';

/** Returns the same value for as long as each new value is equal to it. */
export function useSameWhileEqual<T>(value: T): T {
  const [kept, setKept] = useState({ value });
  if (isEqual(kept.value, value)) return kept.value;
  setKept({ value });
  return value;
}
