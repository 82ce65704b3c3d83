import type { CustomerOfferStatusEnum } from '@/records/loyalty/schema.generated';

/** One of the member's offers that open a collection, as far as its cards show it. */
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

/** The path of the offer's collection. Undefined for an offer that is over or not open to the member. */
export function getOfferPath({ offer, purchaseable, status }: AccessOffer): string | undefined {
  const isOpen = purchaseable && status !== 'EXPIRED';
  return isOpen && offer?.collection ? `/id/pindex/${encodeURIComponent(offer.collection.id)}` : undefined;
}
