import { useEffect } from 'react';
import { getOfferCollection } from '@/backend/loyalty/findOfferForProductCollection';
import { analytics } from '@/reports/analytics/analytics';

/** Reports the view of a member offer's collection. */
export function useReportCollectionView(offer: Parameters<typeof getOfferCollection>[0]): void {
  const collectionId = getOfferCollection(offer)?.id;
  useEffect(() => {
    if (collectionId) analytics.screen.logViewCollection(collectionId);
  }, [collectionId]);
}
