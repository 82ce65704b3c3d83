import { SHOWN_AFTER_MS } from '@/backend/makeChange';
import type { Dispatch } from '@/core/store/actionTypes';
import { redeemCustomerOffer } from '@/customer/loyalty/loyalty';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { delayedInvalidateQueries } from '@/state/query/invalidateQueries';
import { classifyRefusal, type ScanRefusal } from './classifyRefusal';

export type ScanResult = 'accept' | ScanRefusal;

type Outcome = { result: ScanResult; offer?: CustomerOffer };

/** Reads the lists again that a redeemed code may have changed. */
const showChange = () =>
  void delayedInvalidateQueries(
    SHOWN_AFTER_MS,
    ['vosk', 'activities'],
    ['vosk', 'clean-out'],
    ['vosk', 'early-access'],
    ['vosk', 'exclusive-access'],
    ['vosk', 'icon'],
    ['vosk', 'initial-loyalty-1'],
    ['vosk', 'initial-loyalty-2'],
  );

/** Redeems a code. Gives the unlocked offer, or the reason for a refusal, and rejects if the back-end tells neither. */
export async function redeemCode(dispatch: Dispatch, code: string): Promise<Outcome> {
  try {
    const answer = await redeemCustomerOffer(dispatch, code);
    const offer = answer?.customerOfferRedemption?.customerOffer;
    if (!offer) return { result: 'reject' };
    showChange();
    return { offer, result: 'accept' };
  } catch (error) {
    const result = classifyRefusal(error);
    if (result) return { result };
    // The code may have been redeemed although the answer failed.
    showChange();
    throw error;
  }
}
