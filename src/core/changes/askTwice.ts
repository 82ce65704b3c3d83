import { ONE_SECOND_IN_MS } from '@/core/constants';
import { delay } from '@/core/utilities/timing';

/** After this time, a request without an answer counts as one that hangs. */
export const HANGING_MS = 4.5 * ONE_SECOND_IN_MS;

/** Asks a service, and once more beside a request that hangs: the first answer counts. Only for requests that read. */
export async function askTwice<T>(read: () => Promise<T>): Promise<T> {
  const first = read();
  const ended = first.then(
    () => true,
    () => true,
  );
  const hangs = delay(HANGING_MS).then(() => false);
  return (await Promise.race([ended, hangs])) ? first : Promise.race([first, read()]);
}
