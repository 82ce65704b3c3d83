import type { LoyaltyCardCustomerOffer } from '@/backend/loyalty/queries/offers.generated';
import type { TierRecord } from '@/backend/loyalty/tiers/records';
import type { TierInfo } from '@/backend/loyalty/tiers/useTierInfo';

/** A design for the member's card. */
export type LoyaltyCardOption = {
  /** The handle of a tier, or the id or title of the offer that the design comes from. */
  handle: string;
  /** The accessible name of the design. */
  name?: string;
  /** The URL of an image or a video. */
  backgroundUrl?: string;
  /** The color of the glow around the card, and of everything that shows the member's tier. */
  hexColor?: string;
  /** The color of the text on the card. */
  secondaryHexColor?: string;
};

type Membership = Pick<TierInfo, 'currentTier' | 'customerTiers' | 'tierBackground'>;

/**
 * Returns the designs of the tiers that the member has reached. A special program may replace the design of the current
 * tier.
 */
export function getTierCards(
  tiers: readonly TierRecord[],
  { currentTier, customerTiers = [], tierBackground }: Membership,
): LoyaltyCardOption[] {
  return tiers.flatMap((tier) => {
    const { background_card_url, handle, hex_color, name, secondary_hex_color } = tier;
    const isCurrent = handle === currentTier?.handle;
    if (!isCurrent && !customerTiers.includes(handle)) return [];
    return {
      handle,
      name: name ?? undefined,
      backgroundUrl: isCurrent ? tierBackground : (background_card_url ?? undefined),
      hexColor: hex_color ?? undefined,
      secondaryHexColor: secondary_hex_color ?? undefined,
    };
  });
}

function toCard({ offer }: LoyaltyCardCustomerOffer): LoyaltyCardOption[] {
  if (offer?.__typename !== 'LoyaltyCard' || !offer.title) return [];
  const { backgroundCardUrl, hexColor, id, secondaryHexColor, title } = offer;
  return [
    {
      handle: id || title.toLowerCase(),
      name: title,
      backgroundUrl: backgroundCardUrl ?? undefined,
      hexColor: hexColor ?? undefined,
      secondaryHexColor: secondaryHexColor ?? undefined,
    },
  ];
}

/** Returns all designs: from new offers, then from the tiers, then from old offers. */
export function getAvailableCards(
  offers: readonly LoyaltyCardCustomerOffer[],
  tierCards: readonly LoyaltyCardOption[],
  legacyIds: ReadonlySet<string | null | undefined>,
): LoyaltyCardOption[] {
  const cards = new Map<string, LoyaltyCardOption>();
  for (const card of offers.flatMap(toCard)) {
    if (!cards.has(card.handle)) cards.set(card.handle, card);
  }
  const offerCards = [...cards.values()];
  const isLegacy = ({ handle }: LoyaltyCardOption) => legacyIds.has(handle);
  return [...offerCards.filter((card) => !isLegacy(card)), ...tierCards, ...offerCards.filter(isLegacy)];
}
