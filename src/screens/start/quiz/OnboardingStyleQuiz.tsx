import { blockAccidentalPresses } from '@platform/controls/pressGuard';
import { useState } from 'react';
import { ScrollView, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { ErrorMessage } from '@/components/ui/ErrorMessage';
import { Modal } from '@/components/ui/Modal';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import { i18n, keys } from '@/i18n/i18n';
import { createStyles, useStyles } from '@/theme/styles';
import { hasAllSizes } from './answers';
import { OnboardingInterests } from './interests/OnboardingInterests';
import { OnboardingBrands } from './OnboardingBrands';
import { OnboardingCategories } from './OnboardingCategories';
import { OnboardingSizes } from './sizes/OnboardingSizes';
import { useStyleQuiz } from './useStyleQuiz';

/** In the order in which they are shown. */
const steps = [OnboardingCategories, OnboardingInterests, OnboardingSizes, OnboardingBrands];

type Props = {
  onCompleted: () => void;
  /** Called when the answers could not be saved and the member continues without them. */
  onPostpone: () => void;
};

/** The quiz for new members, step by step. It can only be left at the end. */
export function OnboardingStyleQuiz({ onCompleted, onPostpone }: Props) {
  const { styles } = useStyles(stylesFactory);
  const quiz = useStyleQuiz(onCompleted);
  const [stepIndex, setStepIndex] = useState(0);
  const Step = steps[stepIndex] ?? OnboardingBrands;
  const isSizeMissing = Step === OnboardingSizes && !hasAllSizes(quiz.choices);
  const isLast = Step === OnboardingBrands;

  const showNextStep = () => {
    // A double tap must not skip a step, since there is no way back.
    blockAccidentalPresses();
    setStepIndex(stepIndex + 1);
  };
  const getButtonText = () => {
    if (isSizeMissing) return keys.welcome.selectASize;
    return isLast ? keys.welcome.finish : keys.welcome.continue;
  };
  return (
    <Modal accessibilityLabel={i18n.string(keys.screenTitles.preferences)} animationType="fade" visible>
      <SafeAreaView style={styles.window}>
        {isLast ? (
          <View style={styles.list}>
            <Step quiz={quiz} />
          </View>
        ) : (
          <ScrollView
            contentContainerStyle={styles.step}
            key={stepIndex}
            showsVerticalScrollIndicator={false}
          >
            <Step quiz={quiz} />
          </ScrollView>
        )}
        <ScreenFooter>
          <ErrorMessage error={quiz.error} showMessage={quiz.hasFailed} />
          <CTAButton
            {...(isLast ? quiz.save : { handleOnPress: showNextStep })}
            disabled={isSizeMissing}
            text={i18n.string(getButtonText())}
          />
          {quiz.hasFailed && (
            <CTAButton
              handleOnPress={onPostpone}
              style={styles.finishLater}
              text={i18n.string(keys.welcome.finishLater)}
              type="secondary"
            />
          )}
        </ScreenFooter>
      </SafeAreaView>
    </Modal>
  );
}

const stylesFactory = createStyles(({ systemBackgroundPrimary }) => ({
  window: { backgroundColor: systemBackgroundPrimary, flex: 1 },
  step: { paddingHorizontal: 20, paddingVertical: 24 },
  list: { flex: 1, paddingHorizontal: 20, paddingTop: 24 },
  finishLater: { marginTop: 8 },
}));
