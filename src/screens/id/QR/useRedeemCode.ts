import { runExclusive } from '@framework/storage/runExclusive';
import { useEffect, useRef, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { during } from '@/core/session/session';
import { delay } from '@/core/utilities/timing';
import { redeemCustomerOffer } from '@/customer/loyalty/loyalty';
import { useModals } from '@/navigation/modals';
import { useNavigator } from '@/navigation/navigator';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferModal } from '@/screens/id/Offer/OfferModal';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { classifyRefusal, type Refusal } from './classifyRefusal';

export type ScanResult = 'accept' | Refusal;

const ACCEPTED_MS = 2750;
const REFUSED_MS = 5 * ONE_SECOND_IN_MS;

/** Everything that shows what the member has. */
const showChange = () =>
  invalidateQueries(
    ['vosk', 'activities'],
    ['vosk', 'clean-out'],
    ['vosk', 'early-access'],
    ['vosk', 'exclusive-access'],
    ['vosk', 'icon'],
    ['vosk', 'initial-loyalty-1'],
    ['vosk', 'initial-loyalty-2'],
  );

const getCollectionId = ({ offer }: CustomerOffer): string | undefined =>
  offer && 'collection' in offer ? offer.collection?.id : undefined;

/**
 * Redeems codes, and leads from the screen to what they open. The result is there for as long as the member should see it.
 */
export function useRedeemCode() {
  const dispatch = useDispatch();
  const { open, pop } = useNavigator();
  const { showModal } = useModals();
  // A new object each time: a second refusal is shown as long as the first.
  const [outcome, setOutcome] = useState<{ result: ScanResult }>();
  const [isRedeeming, setRedeeming] = useState(false);
  const state = useRef({ isAccepted: false, isRedeeming: false, isThere: true });

  useEffect(() => {
    const { current } = state;
    current.isThere = true;
    return () => {
      current.isThere = false;
    };
  }, []);
  useEffect(() => {
    if (!outcome || outcome.result === 'accept') return;
    const timer = setTimeout(setOutcome, REFUSED_MS);
    return () => clearTimeout(timer);
  }, [outcome]);

  const leadTo = async (offer: CustomerOffer) => {
    const collectionId = getCollectionId(offer);
    if (collectionId) open(`/id/pindex/${encodeURIComponent(collectionId)}`);
    else if (offer.description) await showModal(OfferModal, { offer });
  };

  const redeem = async (code: string) => {
    const offer = (await redeemCustomerOffer(dispatch, code))?.customerOfferRedemption?.customerOffer;
    if (!offer) return setOutcome({ result: 'reject' });
    state.current.isAccepted = true;
    setOutcome({ result: 'accept' });
    await during(delay(ACCEPTED_MS));
    await showChange();
    // Whoever has gone back already must not be taken further back.
    if (state.current.isThere) pop();
    leadTo(offer).catch(logError);
  };

  /** The camera's next read may come before the screen is drawn anew. */
  const markRedeeming = (isNow: boolean) => {
    state.current.isRedeeming = isNow;
    setRedeeming(isNow);
  };

  /** One after the other; after one that was accepted the screen is about to close. */
  const redeemCode = (code: string) =>
    runExclusive('code of an offer', async () => {
      if (state.current.isAccepted) return;
      markRedeeming(true);
      await redeem(code).catch((error: unknown) => setOutcome({ result: classifyRefusal(error) }));
      markRedeeming(false);
    });

  /** The camera reads a code again and again until it is told to rest. */
  const readCode = (code: string) => {
    if (state.current.isRedeeming) return;
    if (code) redeemCode(code).catch(logError);
    else setOutcome({ result: 'reject' });
  };

  return { isRedeeming, readCode, redeemCode, result: outcome?.result };
}
