import { env } from '@framework/env/env';
import { runExclusive } from '@framework/storage/runExclusive';
import { openReviewPage, requestReview } from '@platform/vendors/storeReview';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValue } from '@/core/storage/storage';

const { HideRateAppCheckout, HideRateAppDrawing } = AsyncStorageKeys;

async function openReviewPrompt(): Promise<boolean> {
  const isDone = await requestReview().catch(logError);
  return isDone || openReviewPage(env._packageName);
}

async function requestReviewOnce(isCheckout: boolean): Promise<void> {
  const stored = await getStorageValues(HideRateAppCheckout, HideRateAppDrawing);
  if (stored[HideRateAppDrawing] === 'true' || (isCheckout && stored[HideRateAppCheckout] === 'true')) return;
  if (!(await openReviewPrompt())) return;
  await setStorageValue(isCheckout ? HideRateAppCheckout : HideRateAppDrawing, 'true');
}

/**
 * Asks the shopper for a review, once after a checkout and once after a drawing, but not after a checkout if they were
 * asked after a drawing. Calls run one at a time, since a checkout is completed and closed at nearly the same time.
 * Never rejects.
 */
export const showRateApp = (kind: 'checkout' | 'drawing'): Promise<void> =>
  runExclusive('rate-app', () => requestReviewOnce(kind === 'checkout')).catch(logError);
