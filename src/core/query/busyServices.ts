import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isAxiosError } from 'axios';

/**
 * Spares services that have too much to do. What such a service could not answer is asked for again with growing waits
 * (`useReconnection`), and not at each return or visit, as after a lost answer.
 */

/** Too many requests, and what gateways say in place of a service that is overloaded. */
const BUSY = [429, 502, 503, 504];

export function isBusy(error: unknown): boolean {
  const answer = isAxiosError(error) || error instanceof GraphQLClientError ? error.response : undefined;
  if (answer) return BUSY.includes(answer.status);
  return error instanceof Error && error.cause !== undefined && isBusy(error.cause);
}

/** Whether such a wait has begun. */
let isWaiting = false;

export function spareServices(isDue: boolean): void {
  isWaiting = isDue;
}

type Failed = { state: { fetchFailureReason: unknown; fetchStatus: string } };

/** Makes the condition for asking a query again that leaves it alone until the next attempt: its own, or that of all. */
export const unlessSpared =
  (isWanted: () => boolean) =>
  ({ state }: Failed): boolean =>
    isWanted() && !(isBusy(state.fetchFailureReason) && (isWaiting || state.fetchStatus === 'fetching'));

/** Whether an attempt after such a wait is under way. */
let isAttempt = false;

/** Makes an attempt after such a wait, in which nothing is sent twice. */
export async function makeAttempt(ask: () => Promise<void>): Promise<void> {
  spareServices(false);
  isAttempt = true;
  await ask().finally(() => {
    isAttempt = false;
  });
}

/** How often a query is tried again: a number, or a function that decides after each failure. */
export type Retries = number | ((failures: number, error: Error) => boolean);

/** Keeps the retries that are meant for lost answers away from busy services. */
export const spareRetries =
  (wanted: Retries = 0) =>
  (failures: number, error: Error): boolean => {
    if (typeof wanted === 'function') return wanted(failures, error) && !(isAttempt && isBusy(error));
    return failures < wanted && !isBusy(error);
  };
