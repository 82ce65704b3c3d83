import { useSpecialFeaturesQuery } from '@/backend/loyalty/discounts/queries';
import { canReadFeature, canWriteFeature } from '@/backend/loyalty/discounts/scopes';
import { getSpecialFeature } from '@/backend/loyalty/discounts/specialFeatures';
import { formatDate, isValidDate } from '@/core/dates/operations';
import { g } from '@/core/guards/g';
import { validate } from '@/core/guards/validate';

const isConfiguration = g.object({ end_date: g.string().maybe(), maximum_buddies: g.number().maybe() });

/** Returns whether the member may add friends and family, how many, and until when the list can be changed. */
export function useBuddyFeature() {
  const { configuration, scope } = getSpecialFeature(useSpecialFeaturesQuery().data, 'BUDDY');
  const { end_date: end, maximum_buddies: maximum } = validate(configuration, isConfiguration) ?? {};
  return {
    canRead: canReadFeature(scope),
    canWrite: canWriteFeature(scope),
    endDate: end && isValidDate(end) ? formatDate(end, 'MMMM D') : undefined,
    maximum: maximum ?? undefined,
  };
}

export type BuddyFeature = ReturnType<typeof useBuddyFeature>;
