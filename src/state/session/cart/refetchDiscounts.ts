/*
 * Decides from the cached special-features answer alone whether a change in the bag is worth new
 * requests, then invalidates the discount queries. With nothing cached, or an answer of another
 * shape, it ends there.
 */
import { g } from '@/core/guards/g';
import { getQueryData } from '@/core/query/queryClient';
import { arrayToKeyRecord } from '@/core/utilities/records';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { canReadFeature } from '@/state/session/discounts/scopes';

const SPECIAL_FEATURES = ['vosk', 'special-features'];

const hasFeatures = g.object({
  specialFeatures: g.object({
    specialFeatures: g.array(g.object({ feature: g.string().maybe(), scope: g.string().maybe() })),
  }),
});

/** What a customer may save can change with their bag; those who have no discounts are spared the requests. */
export async function refetchDiscounts(): Promise<void> {
  const answer = getQueryData(SPECIAL_FEATURES);
  if (!hasFeatures(answer)) return;
  // Keyed by feature name, so DISCOUNT is undefined when the list lacks it, and canReadFeature
  // then gets an undefined scope.
  const { DISCOUNT } = arrayToKeyRecord(answer.specialFeatures.specialFeatures, ({ feature }) => feature);
  if (!canReadFeature(DISCOUNT?.scope)) return;
  await invalidateQueries(['vosk', 'quarterly-discount'], SPECIAL_FEATURES, [
    'shopify',
    'customer-metafields',
  ]);
}
