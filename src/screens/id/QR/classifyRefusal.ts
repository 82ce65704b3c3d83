import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';

/** Why a code opened nothing. */
export type Refusal = 'reject' | 'reject-location' | 'reject-not-found';

export function classifyRefusal(error: unknown): Refusal {
  const faults = (error instanceof GraphQLClientError && error.response.errors) || [];
  const message = error instanceof Error ? error.message : '';
  const tells = (code: string, text: string) =>
    faults.some((fault) => fault.code === code) || message.includes(text);
  if (tells('LOCATION_INVALID', 'LOCATION_INVALID')) return 'reject-location';
  return tells('RECORD_NOT_FOUND', 'Record Not Found') ? 'reject-not-found' : 'reject';
}
