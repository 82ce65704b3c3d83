import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/isSuccess';
import { hasInternalError } from '@/core/changes/isOutcomeUnknown';

/** Why a scanned code was refused. */
export type ScanRefusal = 'reject' | 'reject-location' | 'reject-not-found';

/** Returns why a code was refused. Undefined if the error is not about the code. */
export function classifyRefusal(error: unknown): ScanRefusal | undefined {
  const response = error instanceof GraphQLClientError ? error.response : undefined;
  const errors = response?.errors ?? [];
  const message = error instanceof Error ? error.message : '';
  const matches = (code: string, text: string) =>
    errors.some((fault) => fault.code === code) || message.includes(text);
  if (matches('LOCATION_INVALID', 'LOCATION_INVALID')) return 'reject-location';
  if (matches('RECORD_NOT_FOUND', 'Record Not Found')) return 'reject-not-found';
  const isRefused = response && isSuccess(response.status) && errors.length > 0 && !hasInternalError(errors);
  return isRefused ? 'reject' : undefined;
}
