import { runExclusive } from '@framework/storage/runExclusive';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { getSession } from '@/core/session/session';
import { NoAnswer } from './NoAnswer';

/** Then the shopper is told that there is no answer, and can go on. */
const PATIENCE_MS = 10 * ONE_SECOND_IN_MS;

/** The outcome of work, as long as somebody waits for it: otherwise it fails, and nothing that follows it is done. */
export type InTime = <W>(work: Promise<W>) => Promise<W>;

/**
 * Makes a change once those before it in its line are done. Whoever asked for it waits ten seconds at the most, from their
 * press on, however long the line is. What has not begun by then, or when its customer leaves, is never made.
 *
 * What must be known before a change, and is not for a service to say, can be awaited as `ready`: the time begins after it.
 */
export function takeTurn<T>(
  line: string,
  change: (inTime: InTime) => Promise<T>,
  ready: Promise<unknown> = Promise.resolve(),
): Promise<T> {
  const session = getSession();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const timeUp = ready.then(
    () =>
      new Promise<never>((_resolve, reject) => {
        timer = setTimeout(() => reject(new NoAnswer()), PATIENCE_MS);
      }),
  );
  const inTime: InTime = (work) => session.during(Promise.race([timeUp, work]));
  const turn = runExclusive(line, async () => {
    await inTime(ready);
    return change(inTime);
  });
  return inTime(turn).finally(() => clearTimeout(timer));
}
