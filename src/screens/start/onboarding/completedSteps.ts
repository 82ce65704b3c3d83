import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValues, setStorageValues } from '@/core/storage/storage';

/* Stores the completed onboarding steps on this device. The next sign-in resets the quiz. */

const {
  DrawingFTUE,
  LoyaltyFTUE,
  PostAuthOnboardingLocationCompleted: location,
  PostAuthOnboardingNotificationsCompleted: notifications,
  PostAuthOnboardingStyleQuizCompleted: quiz,
} = AsyncStorageKeys;

const storageKeys = { notifications, location, quiz };

export type OnboardingStep = keyof typeof storageKeys;

export async function getCompletedSteps(): Promise<ReadonlySet<OnboardingStep>> {
  const stored = await getStorageValues(notifications, location, quiz);
  const steps = ['notifications', 'location', 'quiz'] as const;
  return new Set(steps.filter((step) => stored[storageKeys[step]] === 'true'));
}

/**
 * The quiz also resets the introductions to the drawings and the loyalty program, so that the member's first visits
 * show them.
 */
export const storeCompletedStep = (step: OnboardingStep): Promise<void> =>
  setStorageValues({
    [storageKeys[step]]: true,
    ...(step === 'quiz' && { [DrawingFTUE]: 'unaccepted', [LoyaltyFTUE]: 'unaccepted' }),
  });
