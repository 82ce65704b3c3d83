import { useState } from 'react';
import { isEqual } from '../dql/pipes/isEqual';

/** Returns the previous reference while new values are deeply equal to it. */
export function useStableValue<T>(value: T): T {
  const [last, setLast] = useState({ value });
  if (isEqual(last.value, value)) return last.value;
  setLast({ value });
  return value;
}
