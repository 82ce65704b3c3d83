import { useEffect } from 'react';
import {
  findOfferForProductCollection,
  getOfferCollection,
} from '@/backend/loyalty/findOfferForProductCollection';
import {
  cleanOutQuery,
  earlyAccessQuery,
  exclusiveAccessQuery,
} from '@/backend/loyalty/queries/accessOffers';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { ACCESS_GROUP } from '@/core/enums/loyalty';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { useMember } from '@/customer/account/useMember';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import { analytics } from '@/reports/analytics/analytics';
import type { PIPData } from '@/screens/shop/productIndex/PIPDataContext';
import { useDefinedPagedQuery } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';

export type MemberOffer = {
  expiresAt: string | null;
  regulations: readonly string[] | null;
  offer: object | null;
};

const LIVE = { group: ACCESS_GROUP.Live };
const RULES_TIMEOUT_MS = 3 * ONE_SECOND_IN_MS;

/**
 * Returns the member's offer for a collection, and reports the view of the collection. Regular pages only have offers
 * of early access.
 *
 * Also returns the page's data. Products for members stay hidden for up to three seconds while the offers load, since
 * the offer's rules appear above the products and would push them down.
 */
export function useMemberOffer(data: PIPData, categoryId: string | undefined, { isLoyalty = false } = {}) {
  const { productIndex } = data;
  const earlyAccess = useDefinedPagedQuery(earlyAccessQuery(LIVE));
  const exclusiveAccess = useDefinedPagedQuery(exclusiveAccessQuery(LIVE), { enabled: isLoyalty });
  const cleanOut = useDefinedPagedQuery(cleanOutQuery(LIVE), { enabled: isLoyalty });
  const { offer } = findOfferForProductCollection<MemberOffer>(
    {
      earlyAccess: infiniteDataToData(earlyAccess.data, getNodes),
      ...(isLoyalty && {
        exclusiveAccess: infiniteDataToData(exclusiveAccess.data, getNodes),
        cleanOut: infiniteDataToData(cleanOut.data, getNodes),
      }),
    },
    categoryId,
    productIndex?.id,
  );

  const collectionId = getOfferCollection(offer)?.id;
  useEffect(() => {
    if (collectionId) analytics.screen.logViewCollection(collectionId);
  }, [collectionId]);

  // The offers load after the member's record.
  const isMemberLoading = useMember().status === 'loading';
  const isLoading =
    isMemberLoading || earlyAccess.isLoading || exclusiveAccess.isLoading || cleanOut.isLoading;
  const hasTimedOut = useIsTrueFor(isLoading, RULES_TIMEOUT_MS);
  const shouldWait =
    isLoading && !hasTimedOut && productIndex?.products.some(({ tags }) => hasLoyaltyTag(tags));
  const pipData = shouldWait ? { ...data, productIndex: undefined, productIndexIsLoading: true } : data;
  return { offer, pipData };
}
