import { type ReactElement, startTransition, useEffect, useState } from 'react';

const BATCH_SIZE = 10;

type Props<T> = { rows: readonly T[]; initialCount?: number; renderRow: (row: T) => ReactElement };

/**
 * Renders the rows of a grid inside a scroll view, where they can't be virtualized. Adds a few rows at a time, so that
 * a long list doesn't block the app.
 */
export function BatchedRows<T>({ renderRow, initialCount = BATCH_SIZE, rows }: Props<T>) {
  const [count, setCount] = useState(initialCount);
  useEffect(() => {
    if (count < rows.length) startTransition(() => setCount(count + BATCH_SIZE));
  }, [count, rows.length]);
  return rows.slice(0, count).map(renderRow);
}
