import { useState } from 'react';
import { isEqual } from '../dql/pipes/isEqual';

/** Returns the same reference while each new value is deeply equal. */
export function useSameWhileEqual<T>(value: T): T {
  const [last, setLast] = useState({ value });
  if (isEqual(last.value, value)) return last.value;
  setLast({ value });
  return value;
}
