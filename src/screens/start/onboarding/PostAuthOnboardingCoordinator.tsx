import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { hasFullName } from '@/navigation/container/useGates';
import { waitForModalHostToClose } from '@/screens/start/login/waitForModalHostToClose';
import { PostAuthOnboardingModal } from './PostAuthOnboardingModal';
import { useOnboardingProgress } from './useOnboardingProgress';

/** Whether the login page, and any other modal, has closed since this screen came into view. */
function useIsUncovered(isInView: boolean): boolean {
  const [isUncovered, setUncovered] = useState(false);
  useEffect(() => {
    if (!isInView) return;
    let isCurrent = true;
    waitForModalHostToClose()
      .then(() => isCurrent && setUncovered(true))
      .catch(logError);
    return () => {
      isCurrent = false;
      setUncovered(false);
    };
  }, [isInView]);
  return isUncovered;
}

/** Shows a member the onboarding steps that are not done yet: notifications, location and the style quiz. */
export function PostAuthOnboardingCoordinator({ enabled }: { enabled: boolean }) {
  const isFocused = useIsFocused();
  const member = useMember();
  const isDue = enabled && member.status === 'known' && hasFullName(member.customer);
  // Home, which this stands on, reads the record with what else it needs.
  const { data: customer } = useVoskCustomerQuery({ enabled: false });
  const { complete, postpone, progress } = useOnboardingProgress(isDue);
  const isUncovered = useIsUncovered(enabled && isFocused);
  if (!isDue || !isFocused || !isUncovered || !progress) return null;

  const { locationCompleted, notificationsCompleted, styleQuizCompleted } = progress;
  const getStep = () => {
    if (!notificationsCompleted) return 'notifications';
    if (!locationCompleted) return 'location';
    // The member's record tells whether the quiz was taken on another device. Without the record the quiz waits.
    const isQuizDue = customer && !customer.preferenceQuizzCompletedAt;
    return isQuizDue && !styleQuizCompleted ? 'welcome' : undefined;
  };
  const step = getStep();
  return step && <PostAuthOnboardingModal onPostpone={postpone} onStepDone={complete} step={step} />;
}
