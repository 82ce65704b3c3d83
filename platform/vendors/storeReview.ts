import { recordCall } from './recordedCalls';

/** Requests a review inside the app. Returns whether the platform has handled the request. */
export async function requestReview(): Promise<boolean> {
  recordCall('storeReview', 'requestReview');
  return true;
}

/** Opens the app's page in the store, for a review there. Returns whether that was possible. */
export async function openReviewPage(packageName: string): Promise<boolean> {
  recordCall('storeReview', 'openReviewPage', packageName);
  return true;
}
