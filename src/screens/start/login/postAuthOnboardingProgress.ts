import { AsyncStorageKeys } from '@/core/storage/keys';
import {
  deleteStorageValue,
  getStorageValues,
  setStorageValue,
  setStorageValues,
} from '@/core/storage/storage';

/* Stores the completed onboarding steps on this device. Signing out doesn't reset them. */

const {
  DrawingFTUE,
  LoyaltyFTUE,
  PostAuthOnboardingLocationCompleted: LOCATION,
  PostAuthOnboardingNotificationsCompleted: NOTIFICATIONS,
  PostAuthOnboardingStyleQuizCompleted: STYLE_QUIZ,
} = AsyncStorageKeys;

export type PostAuthOnboardingProgress = {
  notificationsCompleted: boolean;
  locationCompleted: boolean;
  styleQuizCompleted: boolean;
};

export async function getPostAuthOnboardingProgress(): Promise<PostAuthOnboardingProgress> {
  const stored = await getStorageValues(NOTIFICATIONS, LOCATION, STYLE_QUIZ);
  const isDone = (key: keyof typeof stored) => stored[key] === 'true';
  return {
    notificationsCompleted: isDone(NOTIFICATIONS),
    locationCompleted: isDone(LOCATION),
    styleQuizCompleted: isDone(STYLE_QUIZ),
  };
}

export const setPostAuthNotificationsCompleted = (): Promise<void> => setStorageValue(NOTIFICATIONS, true);
export const setPostAuthLocationCompleted = (): Promise<void> => setStorageValue(LOCATION, true);

/**
 * Also resets the introductions to the drawings and the loyalty program, so that the member's first visits show them.
 */
export const setPostAuthStyleQuizCompleted = (): Promise<void> =>
  setStorageValues({ [STYLE_QUIZ]: true, [DrawingFTUE]: 'unaccepted', [LoyaltyFTUE]: 'unaccepted' });

export async function clearPostAuthStyleQuizCompleted(): Promise<void> {
  await deleteStorageValue(STYLE_QUIZ);
}
