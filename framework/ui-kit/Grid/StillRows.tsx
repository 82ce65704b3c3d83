import { type ReactElement, startTransition, useEffect, useState } from 'react';

const BATCH = 10;

type Props<T> = { rows: readonly T[]; first?: number; renderRow: (row: T) => ReactElement };

/**
 * Renders the rows of a grid inside a scroll view. Such a grid does not know which rows are visible, so it adds a few
 * at a time, and a long list does not block the app.
 */
export function StillRows<T>({ renderRow, first = BATCH, rows }: Props<T>) {
  const [count, setCount] = useState(first);
  useEffect(() => {
    if (count < rows.length) startTransition(() => setCount(count + BATCH));
  }, [count, rows.length]);
  return rows.slice(0, count).map(renderRow);
}
