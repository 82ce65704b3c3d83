/*
 * Asks for a review, inside the app or on its store page.
 */
import { isAvailableAsync, requestReview as request } from 'expo-store-review';
import { Linking } from 'react-native';

export async function requestReview(): Promise<boolean> {
  if (!(await isAvailableAsync())) return false;
  await request();
  // True means that the request was made, not that a review was written.
  return true;
}

export async function openReviewPage(packageName: string): Promise<boolean> {
  await Linking.openURL(`market://details?id=${packageName}&showAllReviews=true`);
  return true;
}
