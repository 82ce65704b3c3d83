import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { type Member, useMember } from '@/customer/account/useMember';
import { waitForModalHostToClose } from '@/screens/start/login/waitForModalHostToClose';
import { PostAuthOnboardingModal } from './PostAuthOnboardingModal';
import { useOnboardingProgress } from './useOnboardingProgress';

/** Whether the login page, or any other modal, has left the screen since it came into view. */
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

/** Before that the gate asks for the name. */
const isNamed = (member: Member): boolean =>
  member.status === 'known' && Boolean(member.customer.firstName?.trim() && member.customer.lastName?.trim());

/** Walks a member through what follows the first sign-in, as far as it is not done. */
export function PostAuthOnboardingCoordinator({ enabled }: { enabled: boolean }) {
  const isFocused = useIsFocused();
  const isDue = isNamed(useMember()) && enabled;
  // Home, which this stands on, reads the record with what else it needs.
  const { data: customer } = useVoskCustomerQuery({ enabled: false });
  const [progress, complete] = useOnboardingProgress(isDue);
  const isUncovered = useIsUncovered(enabled && isFocused);
  if (!isDue || !isFocused || !isUncovered || !progress) return null;

  const { locationCompleted, notificationsCompleted, styleQuizCompleted } = progress;
  const getStep = () => {
    if (!notificationsCompleted) return 'notifications';
    if (!locationCompleted) return 'location';
    // Who has taken the quiz elsewhere is not asked again; without the record nobody can tell.
    const isQuizDue = customer && !customer.preferenceQuizzCompletedAt;
    return isQuizDue && !styleQuizCompleted ? 'welcome' : undefined;
  };
  const step = getStep();
  return step && <PostAuthOnboardingModal onStepDone={complete} step={step} />;
}
