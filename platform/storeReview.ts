import { record } from './recorded';

/** Asks for a review inside the app. Gives whether the platform has dealt with it. */
export async function requestReview(): Promise<boolean> {
  record('storeReview', 'requestReview');
  return true;
}

/** Opens the store's page of the app, for a review there. Gives whether it could. */
export async function openReviewPage(packageName: string): Promise<boolean> {
  record('storeReview', 'openReviewPage', packageName);
  return true;
}
