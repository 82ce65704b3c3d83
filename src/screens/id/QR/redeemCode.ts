import type { Dispatch } from '@/core/store/actionTypes';
import { redeemCustomerOffer } from '@/customer/loyalty/loyalty';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { classifyRefusal, type Refusal } from './classifyRefusal';

export type ScanResult = 'accept' | Refusal;

type Outcome = { result: ScanResult; offer?: CustomerOffer };

/** Everything that shows what the member has follows by itself. */
const showChange = () =>
  void invalidateQueries(
    ['vosk', 'activities'],
    ['vosk', 'clean-out'],
    ['vosk', 'early-access'],
    ['vosk', 'exclusive-access'],
    ['vosk', 'icon'],
    ['vosk', 'initial-loyalty-1'],
    ['vosk', 'initial-loyalty-2'],
  );

/** Gives what a code has unlocked, or why it was refused, and fails when the back-end has told neither. */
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
    // It may have counted.
    showChange();
    throw error;
  }
}
