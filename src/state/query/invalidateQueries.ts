import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';

const DELAY_MS = 2000;

/** Marks all queries under these keys as out of date; visible screens fetch theirs again. */
export async function invalidateQueries(...keys: QueryKey[]): Promise<void> {
  await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}

/** Invalidates queries after a wait, for changes that a service shows late. The wait may be the first argument. */
export async function delayedInvalidateQueries(...args: (number | QueryKey)[]): Promise<void> {
  const [first] = args;
  await delay(typeof first === 'number' ? first : DELAY_MS);
  await invalidateQueries(...args.filter((arg) => typeof arg !== 'number'));
}
