import { useEffect } from 'react';
import { getOfferCollection } from '@/backend/loyalty/findOfferForProductCollection';
import { analytics } from '@/reports/analytics/analytics';

/** Reports that the collection of a member's offer is viewed. */
export function useOfferReport(offer: Parameters<typeof getOfferCollection>[0]): void {
  const collectionId = getOfferCollection(offer)?.id;
  useEffect(() => {
    if (collectionId) analytics.screen.logViewCollection(collectionId);
  }, [collectionId]);
}
