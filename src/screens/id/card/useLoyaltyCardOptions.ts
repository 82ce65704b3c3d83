import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import {
  setSelectedLoyaltyCardState,
  useSelectedLoyaltyCardState,
} from '@/backend/loyalty/selectedLoyaltyCard';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { logError } from '@/core/logging/console';
import { getSession } from '@/core/session/session';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { getTierCards, type LoyaltyCardOption } from './cardOptions';
import { readStoredCard, storeCard } from './storedCard';

/** Restores the design that the card had in an earlier run. Until that is done, no other one may be stored. */
function useRestoredChoice(): boolean {
  const { handle } = useSelectedLoyaltyCardState();
  const [isRestored, setRestored] = useState(handle !== undefined);
  useEffect(() => {
    if (isRestored) return;
    let isNeeded = true;
    const restore = async () => {
      const card = await readStoredCard();
      if (!isNeeded) return;
      if (card) setSelectedLoyaltyCardState(card);
      setRestored(true);
    };
    restore().catch(logError);
    return () => {
      isNeeded = false;
    };
  }, [isRestored]);
  return isRestored;
}

/** The designs of the member's tiers, and the one on the card: the member's choice, or else the first of them. */
export function useLoyaltyCardOptions() {
  const tierInfo = useTierInfo();
  const metafields = useCustomerMetafieldsQuery();
  const customer = useVoskCustomerQuery();
  const { data } = useDefinedPages(loyaltyTiersQuery());
  const { handle, isDefault: wasDefault, ...look } = useSelectedLoyaltyCardState();
  const isDefault = wasDefault ?? handle === undefined;
  const isRestored = useRestoredChoice();
  const [session] = useState(getSession);

  const loyaltyCards = getTierCards(readMetaobjects(data), tierInfo);
  const ofTier = loyaltyCards.find((card) => card.handle === handle);
  // A tier's card may look different in a special program. Until both are known, the card stays as it was.
  const isLookKnown = tierInfo.currentTier !== undefined && metafields.data !== undefined;
  // A design that the member has not selected leaves with its tier.
  const hasLeft = isDefault && isLookKnown && !ofTier;
  const remembered = handle === undefined || hasLeft ? undefined : { handle, ...look };
  const isLookComing = customer.isLoading || metafields.isLoading;
  const selectedCard: LoyaltyCardOption | undefined =
    (isLookKnown && ofTier) || remembered || (isLookComing ? undefined : loyaltyCards[0]);

  useEffect(() => {
    // The card is still rendered while the member signs out, and must not store its design again.
    if (isRestored && selectedCard && !session.isOver) {
      storeCard({ ...selectedCard, isDefault }).catch(logError);
    }
  }, [isDefault, isRestored, selectedCard, session]);

  return { loyaltyCards, selectedCard, setSelectedCard: setSelectedLoyaltyCardState };
}
