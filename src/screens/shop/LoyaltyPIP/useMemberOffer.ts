import { findOfferForProductCollection } from '@/backend/loyalty/findOfferForProductCollection';
import {
  cleanOutQuery,
  earlyAccessQuery,
  exclusiveAccessQuery,
} from '@/backend/loyalty/queries/accessOffers';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { useReportCollectionView } from './useReportCollectionView';

export type MemberOffer = {
  expiresAt: string | null;
  regulations: readonly string[] | null;
  offer: object | null;
};

const LIVE = { group: ACCESS_GROUP.Live };

/** Returns the member's offer for a collection, and reports the view of the collection. */
export function useMemberOffer(categoryId: string | undefined, productIndexId: string | undefined) {
  const cleanOut = useDefinedPagedQuery(cleanOutQuery(LIVE));
  const earlyAccess = useDefinedPagedQuery(earlyAccessQuery(LIVE));
  const exclusiveAccess = useDefinedPagedQuery(exclusiveAccessQuery(LIVE));
  const { offer } = findOfferForProductCollection<MemberOffer>(
    {
      cleanOut: infiniteDataToData(cleanOut.data, getNodes),
      earlyAccess: infiniteDataToData(earlyAccess.data, getNodes),
      exclusiveAccess: infiniteDataToData(exclusiveAccess.data, getNodes),
    },
    categoryId,
    productIndexId,
  );
  useReportCollectionView(offer);
  const isLoading = [cleanOut, earlyAccess, exclusiveAccess].some(({ isLoading }) => isLoading);
  return { isLoading, offer };
}
