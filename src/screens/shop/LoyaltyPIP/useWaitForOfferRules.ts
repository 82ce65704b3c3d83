import { ONE_SECOND_IN_MS } from '@/core/constants';
import { useIsTrueFor } from '@/core/utilities/useIsTrueFor';
import { useMember } from '@/customer/account/useMember';
import { hasLoyaltyTag } from '@/records/shop/loyaltyTags';
import type { PIPData } from '@/screens/shop/productIndex/PIPDataContext';

const RULES_TIMEOUT_MS = 3 * ONE_SECOND_IN_MS;

/**
 * Returns the data of a collection's page. Products for members stay hidden for up to three seconds while the member's
 * offers load, since the offer's rules appear above the products and would push them down.
 */
export function useWaitForOfferRules(pipData: PIPData, areOffersLoading: boolean): PIPData {
  // The offers load after the member's record.
  const isLoading = useMember().status === 'loading' || areOffersLoading;
  const hasTimedOut = useIsTrueFor(isLoading, RULES_TIMEOUT_MS);
  const shouldWait =
    isLoading && !hasTimedOut && pipData.productIndex?.products.some(({ tags }) => hasLoyaltyTag(tags));
  return shouldWait ? { ...pipData, productIndex: undefined, productIndexIsLoading: true } : pipData;
}
