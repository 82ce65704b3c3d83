import { logError } from '@/core/logging/console';

/**
 * Logs a promise's failure, so that it counts as handled before any caller awaits it. Callers still get the failure.
 */
export function logRejection<T>(promise: Promise<T>): Promise<T> {
  promise.catch(logError);
  return promise;
}
