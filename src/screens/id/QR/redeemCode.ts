import { canGetLocation, prefetchLocation } from '@/backend/client/getCoordinates';
import { sendRedemptionCode } from '@/backend/loyalty/queries/offers';
import { logRequest } from '@/core/logging/logRequest';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { classifyRefusal, type ScanRefusal } from './classifyRefusal';

/** `reject-elsewhere`: the code is only valid at another location, and the location of the device is known. */
export type ScanResult = 'accept' | 'reject-elsewhere' | ScanRefusal;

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
