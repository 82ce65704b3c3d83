import { invalidateQueries } from '@/state/query/invalidateQueries';
import { customerMetafieldsQuery, quarterlyDiscountQuery, specialFeaturesQuery } from './queries';
import { canReadFeature, getDiscountFeature } from './specialFeatures';

/** Refetches the customer's discounts after a change of their bag. Sends nothing for customers without discounts. */
export async function refetchDiscounts(): Promise<void> {
  const features = specialFeaturesQuery();
  if (!canReadFeature(getDiscountFeature(features.read()).scope)) return;
  await invalidateQueries(
    quarterlyDiscountQuery().queryKey,
    features.queryKey,
    customerMetafieldsQuery().queryKey,
  );
}
