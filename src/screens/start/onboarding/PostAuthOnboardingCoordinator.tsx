import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { hasFullName } from '@/navigation/container/useGates';
import { waitForModalHostToClose } from '@/screens/start/login/waitForModalHostToClose';
import { PostAuthOnboardingModal } from './PostAuthOnboardingModal';
import { useOnboardingProgress } from './useOnboardingProgress';

/** Returns whether the login page and all other modals have closed since this screen became visible. */
function useAreModalsClosed(isInView: boolean): boolean {
  const [areModalsClosed, setModalsClosed] = useState(false);
  useEffect(() => {
    if (!isInView) return;
    let isCurrent = true;
    waitForModalHostToClose()
      .then(() => isCurrent && setModalsClosed(true))
      .catch(logError);
    return () => {
      isCurrent = false;
      setModalsClosed(false);
    };
  }, [isInView]);
  return areModalsClosed;
}

/** Shows the onboarding steps that a member hasn't completed: notifications, location and the style quiz. */
export function PostAuthOnboardingCoordinator({ enabled }: { enabled: boolean }) {
  const isFocused = useIsFocused();
  const member = useMember();
  const needsOnboarding = enabled && member.status === 'known' && hasFullName(member.customer);
  // Read from the cache only, since Home loads the record.
  const { data: customer } = useVoskCustomerQuery({ enabled: false });
  const { complete, postpone, progress } = useOnboardingProgress(needsOnboarding);
  const areModalsClosed = useAreModalsClosed(enabled && isFocused);
  if (!needsOnboarding || !isFocused || !areModalsClosed || !progress) return null;

  const { locationCompleted, notificationsCompleted, styleQuizCompleted } = progress;
  const getStep = () => {
    if (!notificationsCompleted) return 'notifications';
    if (!locationCompleted) return 'location';
    // The record shows whether the quiz was completed on another device. Until it has loaded, the quiz waits.
    const isQuizDue = customer && !customer.preferenceQuizzCompletedAt;
    return isQuizDue && !styleQuizCompleted ? 'welcome' : undefined;
  };
  const step = getStep();
  return step && <PostAuthOnboardingModal onPostpone={postpone} onStepDone={complete} step={step} />;
}
