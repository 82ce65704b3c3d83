import { env } from '@framework/env/env';
import { openReviewPage, requestReview } from '@platform/storeReview';
import { logError } from '@/core/logging/console';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValue } from '@/core/storage/storage';

const { HideRateAppCheckout, HideRateAppDrawing } = AsyncStorageKeys;

async function askForReview(): Promise<boolean> {
  const isDone = await requestReview().catch(logError);
  return isDone || openReviewPage(env._packageName);
}

/**
 * Asks the shopper for a review, once for each of the two moments. Whoever was asked at a drawing is not asked at a
 * checkout. Never fails.
 */
export async function showRateApp(kind: 'checkout' | 'drawing'): Promise<void> {
  try {
    const isCheckout = kind === 'checkout';
    const asked = await getStorageValues(HideRateAppCheckout, HideRateAppDrawing);
    if (asked[HideRateAppDrawing] === 'true' || (isCheckout && asked[HideRateAppCheckout] === 'true')) return;
    if (!(await askForReview())) return;
    setStorageValue(isCheckout ? HideRateAppCheckout : HideRateAppDrawing, 'true').catch(logError);
  } catch (error) {
    logError(error);
  }
}
