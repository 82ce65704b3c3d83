import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { useCustomerMetafieldsQuery } from '@/backend/loyalty/discounts/queries';
import {
  setSelectedLoyaltyCardState,
  useSelectedLoyaltyCardState,
} from '@/backend/loyalty/selectedLoyaltyCard';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { tierHandles } from '@/backend/loyalty/tiers/records';
import { useTierInfo } from '@/backend/loyalty/tiers/useTierInfo';
import { readMetaobjects } from '@/commerce/storefront/readMetaobjects';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { logError } from '@/core/logging/console';
import { getSession } from '@/core/session/session';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getTierCards, type LoyaltyCardOption } from './cardOptions';

const optionalString = g.string().optional();

const isSelection = g.object({
  selectedCard: g.object({
    handle: g.string(),
    backgroundUrl: optionalString,
    hexColor: optionalString,
    secondaryHexColor: optionalString,
    isDefault: g.boolean().optional(),
  }),
});

type StoredCard = LoyaltyCardOption & { isDefault: boolean };

const tiers: ReadonlySet<string> = new Set(Object.values(tierHandles));

/** Returns the design that is stored on the device until the member signs out. */
async function readStoredCard(): Promise<StoredCard | undefined> {
  const stored = await getStorageValue(AsyncStorageKeys.LoyaltyCardSelection);
  const card = parseJSON(stored, isSelection, { ignoreError: true })?.selectedCard;
  // Earlier versions didn't store whether the member had selected the card themselves.
  return card && { isDefault: tiers.has(card.handle), ...card };
}

const storeCard = (selectedCard: StoredCard): Promise<void> =>
  setStorageValue(AsyncStorageKeys.LoyaltyCardSelection, {
    selectedCard,
    selectedCardHandle: selectedCard.handle,
  });

/** Restores the stored design. Until this returns true, no other design may be stored. */
function useRestoredSelection(): boolean {
  const { handle } = useSelectedLoyaltyCardState();
  const [isRestored, setRestored] = useState(handle !== undefined);
  useEffect(() => {
    if (isRestored) return;
    let isMounted = true;
    const restore = async () => {
      const card = await readStoredCard();
      if (!isMounted) return;
      if (card) setSelectedLoyaltyCardState(card);
      setRestored(true);
    };
    restore().catch(logError);
    return () => {
      isMounted = false;
    };
  }, [isRestored]);
  return isRestored;
}

/** Returns the designs of the member's tiers, and the current one: the member's selection, or by default the first. */
export function useLoyaltyCardOptions() {
  const tierInfo = useTierInfo();
  const metafields = useCustomerMetafieldsQuery();
  const membership = useVoskCustomerQuery();
  const { data } = useDefinedPagedQuery(loyaltyTiersQuery());
  const { handle, isDefault: storedIsDefault, ...design } = useSelectedLoyaltyCardState();
  const isDefault = storedIsDefault ?? handle === undefined;
  const isRestored = useRestoredSelection();
  const [session] = useState(getSession);

  const loyaltyCards = getTierCards(readMetaobjects(data), tierInfo);
  const tierCard = loyaltyCards.find((card) => card.handle === handle);
  // A special program can change the design of a tier's card, so the stored design is used until both have loaded.
  const isDesignLoaded = tierInfo.currentTier !== undefined && metafields.data !== undefined;
  // A design that the member didn't select themselves is dropped with its tier.
  const isObsolete = isDefault && isDesignLoaded && !tierCard;
  const storedCard = handle === undefined || isObsolete ? undefined : { handle, ...design };
  const isDesignLoading = membership.isLoading || metafields.isLoading;
  const selectedCard: LoyaltyCardOption | undefined =
    (isDesignLoaded && tierCard) || storedCard || (isDesignLoading ? undefined : loyaltyCards[0]);

  useEffect(() => {
    // The card still renders during sign-out, and must not store its design again.
    if (isRestored && selectedCard && !session.isOver) {
      storeCard({ ...selectedCard, isDefault }).catch(logError);
    }
  }, [isDefault, isRestored, selectedCard, session]);

  return { loyaltyCards, selectedCard };
}
