import { findPlace, isPlaceKnown } from '@/backend/client/getCoordinates';
import type { Dispatch } from '@/core/store/actionTypes';
import { redeemCustomerOffer } from '@/customer/loyalty/loyalty';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { classifyRefusal, type ScanRefusal } from './classifyRefusal';

/** A code that counts only in another place is rejected as "elsewhere", if the device knows where it is. */
export type ScanResult = 'accept' | 'reject-elsewhere' | ScanRefusal;

type Outcome = { result: ScanResult; offer?: CustomerOffer };

/**
 * Redeems a code. Returns the unlocked offer, or the reason for a refusal, and rejects if the back-end tells neither.
 */
export async function redeemCode(dispatch: Dispatch, code: string): Promise<Outcome> {
  try {
    const response = await redeemCustomerOffer(dispatch, code);
    const offer = response?.customerOfferRedemption?.customerOffer;
    return offer ? { offer, result: 'accept' } : { result: 'reject' };
  } catch (error) {
    const result = classifyRefusal(error);
    if (!result) throw error;
    if (result !== 'reject-location') return { result };
    const isKnown = await isPlaceKnown();
    // The next code finds the device's location known, or waits for it.
    void findPlace(true);
    return { result: isKnown ? 'reject-elsewhere' : result };
  }
}
