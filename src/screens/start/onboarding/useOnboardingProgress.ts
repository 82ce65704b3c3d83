import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import {
  getPostAuthOnboardingProgress,
  type PostAuthOnboardingProgress,
  setPostAuthLocationCompleted,
  setPostAuthNotificationsCompleted,
  setPostAuthStyleQuizCompleted,
} from '@/screens/start/login/postAuthOnboardingProgress';

const NONE: PostAuthOnboardingProgress = {
  notificationsCompleted: false,
  locationCompleted: false,
  styleQuizCompleted: false,
};

const keepers = {
  notificationsCompleted: setPostAuthNotificationsCompleted,
  locationCompleted: setPostAuthLocationCompleted,
  styleQuizCompleted: setPostAuthStyleQuizCompleted,
};

/**
 * The onboarding steps done on this device, undefined while they are read. A completed step is done for good, a postponed
 * one is asked again at the next start.
 */
export function useOnboardingProgress(enabled: boolean) {
  const [progress, setProgress] = useState<PostAuthOnboardingProgress>();

  useEffect(() => {
    if (!enabled) return;
    let isCurrent = true;
    getPostAuthOnboardingProgress()
      .catch((error) => {
        logError(error);
        return NONE;
      })
      .then((stored) => isCurrent && setProgress(stored));
    return () => {
      isCurrent = false;
      setProgress(undefined);
    };
  }, [enabled]);

  const postpone = (step: keyof PostAuthOnboardingProgress) =>
    setProgress((current) => ({ ...NONE, ...current, [step]: true }));
  const complete = (step: keyof PostAuthOnboardingProgress) => {
    postpone(step);
    keepers[step]().catch(logError);
  };
  return { complete, postpone, progress };
}
