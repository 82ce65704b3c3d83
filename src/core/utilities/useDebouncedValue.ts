import { useEffect, useState } from 'react';

/** Follows a value once it has stayed the same for the delay. */
export function useDebouncedValue<T>(value: T, delay: number): T {
  const [held, setHeld] = useState(() => value);
  useEffect(() => {
    const timer = setTimeout(() => setHeld(() => value), delay);
    return () => clearTimeout(timer);
  }, [value, delay]);
  return held;
}
