import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { requestPermission } from '@platform/device/permissions';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDerivedValue } from 'react-native-reanimated';
import { Circle, Path, Svg } from 'react-native-svg';
import { BottomSheetModal } from '@/components/ui/BottomSheetModal';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Pagination } from '@/components/ui/Pager/Pagination';
import { Text } from '@/components/ui/Text/Text';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { attempt } from '@/core/utilities/attempt';
import { i18n, keys } from '@/i18n/i18n';
import { useAction } from '@/navigation/page/useAction';
import { OnboardingStyleQuiz } from '@/screens/start/quiz/OnboardingStyleQuiz';
import { locationPermission } from '@/state/permissions/permissions';
import type { OnboardingStep } from './completedSteps';

const svgProps = { fill: 'none', height: 19, viewBox: '0 0 19 19', width: 19 };

const notificationIcon = (
  <Svg {...svgProps}>
    <Path
      d="M10.5 3H5a3 3 0 0 0-3 3v8a3 3 0 0 0 3 3h8a3 3 0 0 0 3-3V8.5"
      stroke="#333"
      strokeLinecap="round"
      strokeWidth={1.5}
    />
    <Circle cx={15.5} cy={3.5} fill="#333" r={2.75} />
  </Svg>
);

const locationIcon = (
  <Svg {...svgProps}>
    <Path d="M17 2 2 8.4l6.3 2.3L10.6 17Z" stroke="#333" strokeLinejoin="round" strokeWidth={1.5} />
  </Svg>
);

async function requestLocation(): Promise<void> {
  const status = await locationPermission.request();
  await setStorageValue(AsyncStorageKeys.OnboardingLocationPermissionResult, status);
}

const strings = keys.postAuthOnboarding;

const steps = {
  notifications: {
    index: 0,
    icon: notificationIcon,
    title: strings.notificationsTitle,
    message: strings.enableNotificationsMessage,
    button: strings.enableNotificationsButton,
    request: () => requestPermission('notifications'),
  },
  location: {
    index: 1,
    icon: locationIcon,
    title: strings.locationTitle,
    message: strings.enableLocationMessage,
    button: strings.enableLocationButton,
    request: requestLocation,
  },
  quiz: {
    index: 2,
    icon: undefined,
    title: strings.welcomeTitle,
    message: strings.welcomeMessage,
    button: keys.createAccountForm.continue,
    request: undefined,
  },
};

type Props = {
  step: OnboardingStep;
  onCompleted: () => void;
  /** Called when the quiz's answers could not be saved. */
  onPostpone: () => void;
};

/** The sheet of an onboarding step. Any answer completes the step, so that no question is asked twice. */
export function PostAuthOnboardingModal({ onCompleted, onPostpone, step }: Props) {
  const [isInQuiz, setInQuiz] = useState(false);
  const { button, icon, index, message, request, title } = steps[step];
  const position = useDerivedValue(() => index);
  // A double tap must not answer the next question.
  // biome-ignore lint/correctness/useExhaustiveDependencies: each question is another one.
  useEffect(blockAccidentalPresses, [index]);

  const ask = useAction('onboarding', () => attempt(request), onCompleted);

  if (isInQuiz) return <OnboardingStyleQuiz onCompleted={onCompleted} onPostpone={onPostpone} />;

  return (
    <BottomSheetModal slideContentFromBottom title={i18n.string(title)} visible>
      <View style={styles.content}>
        {/* Makes screen readers announce each new question. */}
        <View accessibilityLiveRegion="polite" style={styles.textContainer}>
          {icon}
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
          <Pagination length={3} position={position} type="dot-line" />
          <CTAButton
            handleOnPress={request ? ask.handleOnPress : () => setInQuiz(true)}
            text={i18n.string(button)}
          />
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
