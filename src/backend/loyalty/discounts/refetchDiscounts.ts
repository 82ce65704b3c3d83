import { invalidateQueries } from '@/state/query/invalidateQueries';
import { quarterlyDiscountQuery } from '../queries/quarterlyDiscount';
import { customerMetafieldsQuery, specialFeaturesQuery } from './queries';
import { canReadFeature } from './scopes';
import { getDiscountFeature } from './specialFeatures';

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
