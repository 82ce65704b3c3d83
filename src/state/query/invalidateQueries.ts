import type { QueryKey } from '@tanstack/react-query';
import { queryClient } from '@/core/query/queryClient';
import { delay } from '@/core/utilities/timing';

const DELAY_MS = 2000;

/** Marks everything under these keys as out of date; what is on screen is fetched again. */
export async function invalidateQueries(...keys: QueryKey[]): Promise<void> {
  await Promise.all(keys.map((queryKey) => queryClient.invalidateQueries({ queryKey })));
}

/** For changes that a service takes a while to show. The wait may come first. */
export async function delayedInvalidateQueries(...args: (number | QueryKey)[]): Promise<void> {
  const [first] = args;
  await delay(typeof first === 'number' ? first : DELAY_MS);
  await invalidateQueries(...args.filter((arg) => typeof arg !== 'number'));
}
