import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { type Member, useMember } from '@/customer/account/useMember';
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

/** Whether the member has a name. Without one, the create-account gate comes first. */
const isNamed = (member: Member): boolean =>
  member.status === 'known' && Boolean(member.customer.firstName?.trim() && member.customer.lastName?.trim());

/** Shows a member the onboarding steps that are not done yet: notifications, location and the style quiz. */
export function PostAuthOnboardingCoordinator({ enabled }: { enabled: boolean }) {
  const isFocused = useIsFocused();
  const isDue = isNamed(useMember()) && enabled;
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
