import { g } from '@/core/guards/g';
import { getQueryData } from '@/core/query/queryClient';
import { arrayToKeyRecord } from '@/core/utilities/records';
import { invalidateQueries } from '@/state/query/invalidateQueries';

const SPECIAL_FEATURES = ['vosk', 'special-features'];

const hasFeatures = g.object({
  specialFeatures: g.object({
    specialFeatures: g.array(g.object({ feature: g.string(), scope: g.string().maybe() })),
  }),
});

/** What a customer may save can change with their bag; those who have no discounts are spared the requests. */
export async function refetchDiscounts(): Promise<void> {
  const answer = getQueryData(SPECIAL_FEATURES);
  if (!hasFeatures(answer)) return;
  const { DISCOUNT } = arrayToKeyRecord(answer.specialFeatures.specialFeatures, ({ feature }) => feature);
  if (DISCOUNT?.scope !== 'READ' && DISCOUNT?.scope !== 'WRITE') return;
  await invalidateQueries(['vosk', 'quarterly-discount'], SPECIAL_FEATURES, [
    'shopify',
    'customer-metafields',
  ]);
}
