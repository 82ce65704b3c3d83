import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { keys } from '@/i18n/i18n';
import type { CustomerOfferStatusEnum } from '@/records/loyalty/schema.generated';

/** The fields of an access offer that its cards need. */
export type AccessOffer = {
  id: string;
  createdAt?: string | null;
  expiresAt?: string | null;
  purchaseable: boolean | null;
  status: CustomerOfferStatusEnum | null;
  offer: {
    __typename?: string;
    collection?: { id: string } | null;
    description?: string | null;
    imageUrl?: string | null;
    title?: string | null;
  } | null;
};

const { noCampaigns, noExpired, noRedeemed } = keys.id.loyalty.earlyAccess;

/** The i18n keys of the messages for groups without early-access offers. */
export const emptyEarlyAccessMessageKeys: Record<ACCESS_GROUP, string> = {
  [ACCESS_GROUP.Live]: noCampaigns,
  [ACCESS_GROUP.Expired]: noExpired,
  [ACCESS_GROUP.Redeemed]: noRedeemed,
};

/** Returns the path of the offer's collection. Undefined if the offer is over or not open to the member. */
export function getAccessPath({ offer, purchaseable, status }: AccessOffer): string | undefined {
  const isOpen = purchaseable && status !== 'EXPIRED';
  return isOpen && offer?.collection ? `/id/pindex/${encodeURIComponent(offer.collection.id)}` : undefined;
}
