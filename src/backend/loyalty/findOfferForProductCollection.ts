import { decodeId } from '@framework/storefront-api/ids';
import { COLLECTION_OFFER_TYPE } from '@/core/enums/loyalty';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';

type Offer = { offer: object | null };

const hasCollection = g.object({ collection: g.object({ id: g.string() }) });

/** Returns the collection that an offer gives access to. */
export const getOfferCollection = (customerOffer: Offer | undefined): { id: string } | undefined =>
  validate(customerOffer?.offer, hasCollection)?.collection;

type OfferLists<T> = {
  cleanOut?: readonly T[];
  earlyAccess?: readonly T[];
  exclusiveAccess?: readonly T[];
};

/**
 * Finds the member's offer that gives access to a collection. `collectionId` is from the route, and may be a handle;
 * `productIndexId` is the id in the shop's response.
 */
export function findOfferForProductCollection<T extends Offer>(
  { cleanOut, earlyAccess, exclusiveAccess }: OfferLists<T>,
  collectionId: string | undefined,
  productIndexId: string | undefined,
): { offer?: T; type?: COLLECTION_OFFER_TYPE } {
  const isOfCollection = (candidate: T) => {
    const id = getOfferCollection(candidate)?.id;
    return id !== undefined && (id === collectionId || decodeId(id) === productIndexId);
  };
  const lists = [
    { type: COLLECTION_OFFER_TYPE.CleanOut, offers: cleanOut },
    { type: COLLECTION_OFFER_TYPE.EarlyAccess, offers: earlyAccess },
    { type: COLLECTION_OFFER_TYPE.ExclusiveAccess, offers: exclusiveAccess },
  ];
  for (const { type, offers } of lists) {
    const offer = offers?.find(isOfCollection);
    if (offer) return { offer, type };
  }
  return {};
}
