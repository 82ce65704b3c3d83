import { perSession } from '@/core/session/session';

type Changes = {
  /** The end of each change, by its subject, such as a line's id. Of several with the same one, the newest counts. */
  pending: Map<unknown, Promise<void>>;
  lastFailure?: { error: unknown };
};

/** The shopper's pending changes of the bag. */
const getChanges = perSession((): Changes => ({ pending: new Map() }));

/** Makes a checkout wait for a change, which must reject if it was not made. Returns the same promise. */
export function delayCheckoutUntil<T>(change: Promise<T>, subject: unknown = change): Promise<T> {
  const changes = getChanges();
  const end = (failure?: { error: unknown }) => {
    if (changes.pending.get(subject) !== ended) return;
    changes.pending.delete(subject);
    if (failure) changes.lastFailure = failure;
  };
  const ended = change.then(
    () => end(),
    (error) => end({ error }),
  );
  changes.pending.set(subject, ended);
  return change;
}

/** For a checkout: `settle` waits until no change is pending, and rejects if one has failed since this call. */
export function watchPendingChanges() {
  const changes = getChanges();
  const { lastFailure } = changes;
  const hasPending = () => changes.pending.size > 0;
  const settle = async () => {
    while (hasPending()) await Promise.race(changes.pending.values());
    if (changes.lastFailure !== lastFailure) throw changes.lastFailure?.error;
  };
  return { hasPending, settle };
}
