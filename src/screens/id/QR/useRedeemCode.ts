import { useEffect, useEffectEvent, useState } from 'react';
import { getCoordinates } from '@/backend/client/getCoordinates';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { logError } from '@/core/logging/console';
import { duringSession } from '@/core/session/session';
import { delay, throttle } from '@/core/utilities/timing';
import { showModal } from '@/navigation/modals/showModal';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { useAction } from '@/navigation/page/useAction';
import type { CustomerOffer } from '@/records/loyalty/records.generated';
import { OfferModal } from '@/screens/id/Offer/Offer';
import { redeemCode, type ScanResult } from './redeemCode';

/** The delay before an unlocked offer opens. */
export const OFFER_DELAY_MS = 2750;
const RESULT_DURATION_MS = 5 * ONE_SECOND_IN_MS;
/** The camera reads a code many times per second, but it is redeemed at most once per interval. */
const READ_INTERVAL_MS = 2 * ONE_SECOND_IN_MS;

const getCollectionId = ({ offer }: CustomerOffer): string | undefined =>
  offer && 'collection' in offer ? offer.collection?.id : undefined;

/** Redeems codes, shows each result for a few seconds, and opens unlocked offers while the scanner is visible. */
export function useRedeemCode(isActive: boolean) {
  const { open, pop } = useNavigator();
  // A new object for each result, so that a repeated refusal restarts the timer.
  const [outcome, setOutcome] = useState<{ result: ScanResult }>();
  const [unlockedOffer, setUnlockedOffer] = useState<CustomerOffer>();
  const [runThrottled] = useState(() => throttle((run: () => void) => run(), READ_INTERVAL_MS));

  // Some codes are only valid in one place. Starts locating the device while the member aims the camera.
  useEffect(() => {
    if (isActive) getCoordinates(true).catch(logError);
  }, [isActive]);

  // Also clears accepted results, so that the scanner is ready when the member comes back.
  useEffect(() => {
    if (!outcome) return;
    const timer = setTimeout(setOutcome, RESULT_DURATION_MS);
    return () => clearTimeout(timer);
  }, [outcome]);

  const openOffer = useEffectEvent((offer: CustomerOffer) => {
    setUnlockedOffer(undefined);
    pop();
    const collectionId = getCollectionId(offer);
    if (collectionId) open(`/id/pindex/${encodeURIComponent(collectionId)}`);
    else if (offer.description) showModal(OfferModal, { offer }).catch(logError);
  });
  // Not while the scanner is hidden: the member may be showing their own code to a cashier.
  useEffect(() => {
    if (isActive && unlockedOffer) openOffer(unlockedOffer);
  }, [isActive, unlockedOffer]);

  const { handleOnPress: redeem, loading: isRedeeming } = useAction(
    'redeem-code',
    async (code: string) => {
      const { offer, result } = await redeemCode(code);
      setOutcome({ result });
      if (offer) await duringSession(delay(OFFER_DELAY_MS));
      return offer;
    },
    setUnlockedOffer,
  );
  const redeemScannedCode = (code: string) =>
    runThrottled(() => (code ? redeem(code) : setOutcome({ result: 'reject' })));

  return { isRedeeming, redeemCode: redeem, redeemScannedCode, result: outcome?.result };
}
