import { ONE_SECOND_IN_MS } from '@/core/constants';

/** After this time, a request without a response counts as hanging. */
export const HANGING_MS = 4.5 * ONE_SECOND_IN_MS;

/**
 * Sends a request, and a second one in parallel if it hangs. The first to settle counts, even if it fails. Only for
 * requests without side effects.
 */
export function hedgeRequest<T>(request: () => Promise<T>): Promise<T> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const second = new Promise<T>((resolve) => {
    timer = setTimeout(() => resolve(request()), HANGING_MS);
  });
  return Promise.race([request(), second]).finally(() => clearTimeout(timer));
}
