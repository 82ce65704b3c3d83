import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { logError } from '@/core/logging/console';
import { useMember } from '@/customer/account/useMember';
import { hasFullName } from '@/navigation/container/useGates';
import { waitForModalHostToClose } from '@/navigation/modals/waitForModalHostToClose';
import { getCompletedSteps, type OnboardingStep, storeCompletedStep } from './completedSteps';
import { PostAuthOnboardingModal } from './PostAuthOnboardingModal';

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
export function PostAuthOnboardingCoordinator() {
  const isFocused = useIsFocused();
  const member = useMember();
  const needsOnboarding = member.status === 'known' && hasFullName(member.account);
  // Read from the cache only, since Home loads the record.
  const { data: membership } = useVoskCustomerQuery({ enabled: false });
  const areModalsClosed = useAreModalsClosed(isFocused);
  /** The completed steps, and a postponed one, which comes up again after a restart. Undefined while they load. */
  const [doneSteps, setDoneSteps] = useState<ReadonlySet<OnboardingStep>>();
  useEffect(() => {
    if (!needsOnboarding) return;
    let isCurrent = true;
    getCompletedSteps()
      .catch((error) => {
        logError(error);
        return new Set<OnboardingStep>();
      })
      .then((completed) => isCurrent && setDoneSteps(completed));
    return () => {
      isCurrent = false;
      setDoneSteps(undefined);
    };
  }, [needsOnboarding]);
  if (!needsOnboarding || !isFocused || !areModalsClosed || !doneSteps) return null;

  // The record shows whether the quiz was completed on another device. Until it has loaded, the quiz waits.
  const isQuizDue = membership && !membership.preferenceQuizzCompletedAt;
  const steps: OnboardingStep[] = ['notifications', 'location', ...(isQuizDue ? ['quiz' as const] : [])];
  const step = steps.find((name) => !doneSteps.has(name));
  if (!step) return null;
  const postpone = () => setDoneSteps(new Set([...doneSteps, step]));
  const complete = () => {
    postpone();
    storeCompletedStep(step).catch(logError);
  };
  return <PostAuthOnboardingModal onCompleted={complete} onPostpone={postpone} step={step} />;
}
