import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { isAxiosError } from 'axios';
import { SessionOver } from '@/core/session/session';
import { TimeoutError } from '@/core/utilities/timing';

/** Whether a failure says nothing of the bag itself: the shop, or a part of the app, could not be reached. */
export function isOutage(error: unknown): boolean {
  if (error instanceof SessionOver || error instanceof TimeoutError || isAxiosError(error)) return true;
  if (error instanceof Error && error.name === 'AsyncRequireError') return true;
  if (!(error instanceof GraphQLClientError)) return false;
  const { error: page, errors = [], status } = error.response;
  const isBusy = errors.some(({ message }) => /^(internal|throttled)/i.test(message));
  return !isSuccess(status) || page !== undefined || isBusy;
}
