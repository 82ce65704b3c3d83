import { queryClient } from '@/core/query/queryClient';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { canReadFeature } from './scopes';
import { getDiscountFeature, SPECIAL_FEATURES_KEY, type SpecialFeatures } from './specialFeatures';

/**
 * Fetches the customer's discounts again after a change of their bag. Nothing is sent for customers without discounts.
 */
export async function refetchDiscounts(): Promise<void> {
  const features = queryClient.getQueryData<SpecialFeatures>(SPECIAL_FEATURES_KEY);
  if (!canReadFeature(getDiscountFeature(features).scope)) return;
  await invalidateQueries(['vosk', 'quarterly-discount'], SPECIAL_FEATURES_KEY, [
    'shopify',
    'customer-metafields',
  ]);
}
