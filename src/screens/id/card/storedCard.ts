import { g } from '@/core/guards/g';
import { parseJSON } from '@/core/guards/validate';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import type { LoyaltyCardOption } from './cardOptions';

/** Keeps the member's choice of a card design on the device, until they sign out. */

const text = g.string().optional();

const isSelection = g.object({
  selectedCard: g.object({
    handle: g.string(),
    backgroundUrl: text,
    hexColor: text,
    secondaryHexColor: text,
  }),
});

export async function readStoredCard(): Promise<LoyaltyCardOption | undefined> {
  const stored = await getStorageValue(AsyncStorageKeys.LoyaltyCardSelection);
  return parseJSON(stored, isSelection, { ignoreError: true })?.selectedCard;
}

export const storeCard = (selectedCard: LoyaltyCardOption): Promise<void> =>
  setStorageValue(AsyncStorageKeys.LoyaltyCardSelection, {
    selectedCard,
    selectedCardHandle: selectedCard.handle,
  });
