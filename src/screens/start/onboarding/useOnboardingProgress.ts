import { useEffect, useState } from 'react';
import { logError } from '@/core/logging/console';
import {
  getPostAuthOnboardingProgress,
  type PostAuthOnboardingProgress,
  setPostAuthLocationCompleted,
  setPostAuthNotificationsCompleted,
  setPostAuthStyleQuizCompleted,
} from '@/screens/start/login/postAuthOnboardingProgress';

const NO_PROGRESS: PostAuthOnboardingProgress = {
  notificationsCompleted: false,
  locationCompleted: false,
  styleQuizCompleted: false,
};

const setters = {
  notificationsCompleted: setPostAuthNotificationsCompleted,
  locationCompleted: setPostAuthLocationCompleted,
  styleQuizCompleted: setPostAuthStyleQuizCompleted,
};

/**
 * Returns the onboarding steps completed on this device, undefined while they load. Completed steps are stored,
 * postponed ones come up again after a restart.
 */
export function useOnboardingProgress(enabled: boolean) {
  const [progress, setProgress] = useState<PostAuthOnboardingProgress>();

  useEffect(() => {
    if (!enabled) return;
    let isCurrent = true;
    getPostAuthOnboardingProgress()
      .catch((error) => {
        logError(error);
        return NO_PROGRESS;
      })
      .then((stored) => isCurrent && setProgress(stored));
    return () => {
      isCurrent = false;
      setProgress(undefined);
    };
  }, [enabled]);

  const postpone = (step: keyof PostAuthOnboardingProgress) =>
    setProgress((current) => ({ ...NO_PROGRESS, ...current, [step]: true }));
  const complete = (step: keyof PostAuthOnboardingProgress) => {
    postpone(step);
    setters[step]().catch(logError);
  };
  return { complete, postpone, progress };
}
