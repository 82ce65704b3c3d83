import { findOfferForProductCollection } from '@/backend/loyalty/findOfferForProductCollection';
import {
  cleanOutQuery,
  earlyAccessQuery,
  exclusiveAccessQuery,
} from '@/backend/loyalty/queries/accessOffers';
import { COLLECTION_OFFER_TYPE } from '@/core/enums/loyalty';
import { useOffers } from '@/screens/id/access/useOffers';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useFetchUntilFound } from '@/state/query/useFetchUntilFound';
import { useOfferReport } from './useOfferReport';

export type MemberOffer = {
  expiresAt: string | null;
  regulations: readonly string[] | null;
  offer: object | null;
};

/** Finds the member's offer that opens a collection, and reports that the collection is viewed. */
export function useMemberOffer(categoryId: string | undefined, productIndexId: string | undefined) {
  const cleanOut = useOffers(cleanOutQuery);
  const earlyAccess = useOffers(earlyAccessQuery);
  const exclusiveAccess = useOffers(exclusiveAccessQuery);
  const { offer, type } = findOfferForProductCollection<MemberOffer>(
    {
      cleanOut: infiniteDataToData(cleanOut.data, getNodes),
      earlyAccess: infiniteDataToData(earlyAccess.data, getNodes),
      exclusiveAccess: infiniteDataToData(exclusiveAccess.data, getNodes),
    },
    categoryId,
    productIndexId,
  );
  // Each list is read until no offer in the rest of it could come before the one that was found.
  const isKnown = productIndexId !== undefined;
  const isReading = [
    useFetchUntilFound(cleanOut, isKnown && type !== COLLECTION_OFFER_TYPE.CleanOut),
    useFetchUntilFound(earlyAccess, isKnown && (!type || type === COLLECTION_OFFER_TYPE.ExclusiveAccess)),
    useFetchUntilFound(exclusiveAccess, isKnown && !type),
  ].includes(true);
  useOfferReport(offer);
  return { isReading, offer };
}
