import { GraphQLClientError, type GraphQLFault } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { isAxiosError } from 'axios';
import { TimeoutError } from '@/core/utilities/timing';

/** Whether the errors in a response report a fault inside the service, and not a wrong request. */
export const hasInternalError = (faults: readonly GraphQLFault[] = []): boolean =>
  faults.some(({ message }) => /^internal/i.test(message));

/** Whether a request ended without any response. Some failures name that of a request as their cause. */
export function isNetworkError(error: unknown): boolean {
  if (isAxiosError(error)) return !error.response;
  if (error instanceof TimeoutError) return true;
  return error instanceof Error && error.cause !== undefined && isNetworkError(error.cause);
}

/**
 * Whether a failure leaves open if the service has made the change: there was no response, or one that doesn't say. A
 * refused change was not made.
 */
export function isOutcomeUnknown(error: unknown): boolean {
  if (error instanceof TimeoutError) return true;
  if (isAxiosError(error)) return !error.response || error.response.status >= 500;
  if (!(error instanceof GraphQLClientError)) return false;
  const { data, error: page, errors, status } = error.response;
  if (!isSuccess(status)) return status >= 500;
  // A response without data means that nothing was begun, unless the service had an internal error.
  return page !== undefined || data !== undefined || hasInternalError(errors);
}
