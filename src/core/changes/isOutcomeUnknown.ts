import { GraphQLClientError, type GraphQLFault } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { isAxiosError } from 'axios';
import { TimeoutError } from '@/core/utilities/timing';

/** Whether a service tells of a fault of its own, and not of what it was asked for. */
export const hasStumbled = (faults: readonly GraphQLFault[] = []): boolean =>
  faults.some(({ message }) => /^internal/i.test(message));

/** Whether no answer came at all. */
export const wasCutOff = (error: unknown): boolean => isAxiosError(error) && !error.response;

/**
 * Whether a failure leaves open if the service has carried out what it was asked for: no answer came, or one that says
 * nothing of it. What a service has refused, it has not done.
 */
export function isOutcomeUnknown(error: unknown): boolean {
  if (error instanceof TimeoutError) return true;
  if (wasCutOff(error)) return true;
  if (isAxiosError(error)) return (error.response?.status ?? 0) >= 500;
  if (!(error instanceof GraphQLClientError)) return false;
  const { data, error: page, errors, status } = error.response;
  if (!isSuccess(status)) return status >= 500;
  // Without data nothing has been begun, unless the service has stumbled.
  return page !== undefined || data !== undefined || hasStumbled(errors);
}
