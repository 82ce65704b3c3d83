import { logError } from '@/core/logging/console';

/** For a promise that nobody may be waiting for yet: it fails for whoever does, and counts as looked after. */
export function watchFailure<T>(promise: Promise<T>): Promise<T> {
  promise.catch(logError);
  return promise;
}
