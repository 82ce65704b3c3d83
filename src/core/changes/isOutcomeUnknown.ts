import { GraphQLClientError, type GraphQLFault } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/http';
import { isAxiosError } from 'axios';
import { g } from '@/core/guards/g';
import { TimeoutError } from '@/core/utilities/timing';

/** Returns whether a GraphQL response reports an internal server error, and not an invalid request. */
export const hasInternalError = (faults: readonly GraphQLFault[] = []): boolean =>
  faults.some(({ message }) => /^internal/i.test(message));

/** Returns whether a request ended without any response. Some errors have the request's failure as their cause. */
export function isNetworkError(error: unknown): boolean {
  if (isAxiosError(error)) return !error.response;
  if (error instanceof TimeoutError) return true;
  return error instanceof Error && error.cause !== undefined && isNetworkError(error.cause);
}

/** Services' own errors have this property if the response leaves open whether the change was made. */
const hasUnknownOutcome = g.object({ isOutcomeUnknown: g.literal(true) });

/** Returns whether the service may have made the change despite the error: there was no response, or a server error. */
export function isOutcomeUnknown(error: unknown): boolean {
  if (error instanceof TimeoutError || hasUnknownOutcome(error)) return true;
  if (isAxiosError(error)) return !error.response || error.response.status >= 500;
  if (!(error instanceof GraphQLClientError)) return false;
  const { data, error: htmlPage, errors, status } = error.response;
  if (!isSuccess(status)) return status >= 500;
  // Without data, the service didn't start the change, unless it had an internal error.
  return htmlPage !== undefined || data !== undefined || hasInternalError(errors);
}
