import { GraphQLClientError } from '@framework/storefront-api/GraphQLClientError';
import { isSuccess } from '@framework/storefront-api/http';
import { canGetLocation, prefetchLocation } from '@/backend/client/getCoordinates';
import { sendRedemptionCode } from '@/backend/loyalty/queries/offers';
import { hasInternalError } from '@/core/changes/isOutcomeUnknown';
import { logRequest } from '@/core/logging/logRequest';
import type { CustomerOffer } from '@/records/loyalty/records.generated';

/** Why a scanned code was refused. */
type ScanRefusal = 'reject' | 'reject-location' | 'reject-not-found';

/** `reject-elsewhere`: the code is only valid at another location, and the location of the device is known. */
export type ScanResult = 'accept' | 'reject-elsewhere' | ScanRefusal;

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

type Outcome = { result: ScanResult; offer?: CustomerOffer };

/**
 * Redeems a code. Returns the unlocked offer or the reason for a refusal, and throws if the response contains neither.
 */
export async function redeemCode(code: string): Promise<Outcome> {
  try {
    const response = await logRequest(
      'redeemCustomerOffer',
      'LOYALTY_REDEEM_CUSTOMER_OFFER',
      sendRedemptionCode(code),
      { code },
    );
    const offer = response.customerOfferRedemption?.customerOffer;
    return offer ? { offer, result: 'accept' } : { result: 'reject' };
  } catch (error) {
    const result = classifyRefusal(error);
    if (!result) throw error;
    if (result !== 'reject-location') return { result };
    const hasLocation = await canGetLocation();
    // Updates the location in the background, for the next code.
    void prefetchLocation();
    return { result: hasLocation ? 'reject-elsewhere' : result };
  }
}
