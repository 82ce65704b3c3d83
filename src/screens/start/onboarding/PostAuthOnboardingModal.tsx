import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { requestPermission } from '@platform/device/permissions';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { BottomSheetModal } from '@/components/ui/BottomSheetModal/BottomSheetModal';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { Text } from '@/components/ui/Text/Text';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import type { PostAuthOnboardingProgress } from '@/screens/start/login/postAuthOnboardingProgress';
import { OnboardingStyleQuiz } from '@/screens/start/quiz/OnboardingStyleQuiz';
import { locationPermission } from '@/state/permissions/permissions';
import { LocationIcon, NotificationIcon } from './icons';

async function requestLocation(): Promise<void> {
  const status = await locationPermission.request();
  await setStorageValue(AsyncStorageKeys.OnboardingLocationPermissionResult, status);
}

const strings = keys.postAuthOnboarding;

const steps = {
  notifications: {
    index: 0,
    Icon: NotificationIcon,
    title: strings.notificationsTitle,
    message: strings.enableNotificationsMessage,
    button: strings.enableNotificationsButton,
  },
  location: {
    index: 1,
    Icon: LocationIcon,
    title: strings.locationTitle,
    message: strings.enableLocationMessage,
    button: strings.enableLocationButton,
  },
  /** Leads to the style quiz. */
  welcome: {
    index: 2,
    Icon: undefined,
    title: strings.welcomeTitle,
    message: strings.welcomeMessage,
    button: keys.createAccountForm.continue,
  },
};

type Props = {
  step: keyof typeof steps;
  onPostpone: (step: keyof PostAuthOnboardingProgress) => void;
  onStepDone: (step: keyof PostAuthOnboardingProgress) => void;
};

/** The sheet of an onboarding step. Any answer completes the step, so that no question is asked twice. */
export function PostAuthOnboardingModal({ onPostpone, onStepDone, step }: Props) {
  const [isInQuiz, setInQuiz] = useState(false);
  const [progress] = useState(() => new Animated.Value(0));
  const { Icon, button, message, index, title } = steps[step];
  useEffect(() => {
    progress.setValue(index);
    // A double tap must not answer the next question.
    blockAccidentalPresses();
  }, [index, progress]);

  type ProgressKey = keyof PostAuthOnboardingProgress;
  const { handleOnPress: completeStep } = useAction(
    'onboarding',
    async (request: () => Promise<unknown>, progressKey: ProgressKey) => {
      await attempt(request);
      return progressKey;
    },
    onStepDone,
  );

  if (isInQuiz) {
    return (
      <OnboardingStyleQuiz
        onCompleted={() => onStepDone('styleQuizCompleted')}
        onPostpone={() => onPostpone('styleQuizCompleted')}
      />
    );
  }

  const proceed = () => {
    if (step === 'notifications')
      completeStep(() => requestPermission('notifications'), 'notificationsCompleted');
    else if (step === 'location') completeStep(requestLocation, 'locationCompleted');
    else setInQuiz(true);
  };

  return (
    <BottomSheetModal slideContentFromBottom title={i18n.string(title)} visible>
      <View style={styles.content}>
        {/* Makes screen readers announce each new question. */}
        <View accessibilityLiveRegion="polite" style={styles.textContainer}>
          {Icon && <Icon />}
          <Text
            accessibilityRole="header"
            letterSpacingPercentage={0.05}
            lineHeight={20}
            textAlign="center"
            type="georgia-xl"
          >
            {i18n.string(title)}
          </Text>
          <Text
            letterSpacing={0}
            lineHeight={17}
            style={styles.message}
            textAlign="center"
            type="proxima-regular-md"
          >
            {i18n.string(message)}
          </Text>
        </View>
        <View style={styles.footer}>
          <Pagination
            activeWidth={40}
            indicatorSize={4}
            length={3}
            paginationItemType="dot-line"
            progressValue={progress}
            spacing={3}
          />
          <CTAButton handleOnPress={proceed} text={i18n.string(button)} />
        </View>
      </View>
    </BottomSheetModal>
  );
}

const styles = StyleSheet.create({
  // All questions have the same height, unless their text needs more.
  content: { justifyContent: 'space-between', minHeight: 232 },
  textContainer: { alignItems: 'center', gap: 12 },
  message: { paddingHorizontal: 32 },
  footer: { gap: 24, paddingBottom: 18, paddingTop: 24 },
});
