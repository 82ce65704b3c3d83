import { tierHandles } from '@/backend/loyalty/tiers/handles';
import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import type { LoyaltyCardOption } from './cardOptions';

/* Stores the design of the member's card on the device until they sign out. */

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

export async function readStoredCard(): Promise<StoredCard | undefined> {
  const stored = await getStorageValue(AsyncStorageKeys.LoyaltyCardSelection);
  const card = parseJSON(stored, isSelection, { ignoreError: true })?.selectedCard;
  // Earlier versions didn't store whether the member had selected the card themselves.
  return card && { isDefault: tiers.has(card.handle), ...card };
}

export const storeCard = (selectedCard: StoredCard): Promise<void> =>
  setStorageValue(AsyncStorageKeys.LoyaltyCardSelection, {
    selectedCard,
    selectedCardHandle: selectedCard.handle,
  });
