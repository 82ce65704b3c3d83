import { type ReactElement, startTransition, useEffect, useState } from 'react';

const BATCH = 10;

type Props<T> = { rows: readonly T[]; first?: number; drawRow: (row: T) => ReactElement };

/**
 * Rows in a page that scrolls, where none knows whether it is seen. They are added a few at a time, so that a long list
 * holds nobody up.
 */
export function StillRows<T>({ drawRow, first = BATCH, rows }: Props<T>) {
  const [count, setCount] = useState(first);
  useEffect(() => {
    if (count < rows.length) startTransition(() => setCount(count + BATCH));
  }, [count, rows.length]);
  return rows.slice(0, count).map(drawRow);
}
