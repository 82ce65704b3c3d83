import type { WithinTimeout } from './pressTimeout';
import { queueChange } from './queueChange';

type QueuedChange = { newer?: Promise<unknown> };

/** The newest pending change of each subject. */
const queued = new Map<string, QueuedChange>();

/**
 * Runs one change per subject at a time. A newer change replaces a queued one, whose caller gets the newer outcome. Use
 * `queueChange` for changes that must not be skipped, such as additions.
 */
export function queueLatestChange<T>(
  subject: string,
  change: (withinTimeout: WithinTimeout) => Promise<T>,
  { pressedAt, ready }: { pressedAt?: number; ready?: Promise<unknown> } = {},
): Promise<T> {
  const entry: QueuedChange = {};
  const previous = queued.get(subject);
  queued.set(subject, entry);
  const queuedResult = queueChange(
    subject,
    async (withinTimeout) => {
      if (entry.newer) return undefined;
      queued.delete(subject);
      return { outcome: await change(withinTimeout) };
    },
    ready,
    pressedAt,
  );
  // All changes of one subject have the same type of outcome.
  const getNewerOutcome = () => entry.newer as Promise<T>;
  const outcome = queuedResult.then(
    (result) => (result ? result.outcome : getNewerOutcome()),
    (error) => {
      if (entry.newer) return getNewerOutcome();
      throw error;
    },
  );
  if (previous) previous.newer = outcome;
  return outcome;
}
