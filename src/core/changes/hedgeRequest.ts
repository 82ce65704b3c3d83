import { ONE_SECOND_IN_MS } from '@/core/constants';

/** After this time, a request without a response counts as one that hangs. */
export const HANGING_MS = 4.5 * ONE_SECOND_IN_MS;

/**
 * Sends a request, and a second one beside it if it hangs. Whichever ends first counts, also if it fails. Only for requests
 * that read.
 */
export function hedgeRequest<T>(read: () => Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const second = new Promise<T>((resolve) => {
    timer = setTimeout(() => resolve(read()), HANGING_MS);
  });
  return Promise.race([read(), second]).finally(() => clearTimeout(timer));
}
