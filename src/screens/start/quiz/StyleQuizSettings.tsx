import { ScrollView, StyleSheet, View } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider/Divider';
import { ErrorMessage } from '@/components/ui/ErrorMessage/ErrorMessage';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import { i18n, keys } from '@/i18n/i18n';
import { hasAllSizes } from './answers';
import { ONBOARDING_STEP_ORDER, QuizStep } from './OnboardingStyleQuiz';
import { useStyleQuiz } from './useStyleQuiz';

/** The full quiz on one page, for members who edit their answers. */
export function StyleQuizSettings({ onCompleted }: { onCompleted: () => void }) {
  const quiz = useStyleQuiz(onCompleted);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        {ONBOARDING_STEP_ORDER.map((step) => (
          <View key={step} style={styles.step}>
            <QuizStep isScreen quiz={quiz} step={step} />
            {(step === 'categories' || step === 'interests') && <Divider />}
          </View>
        ))}
      </ScrollView>
      <ScreenFooter>
        <ErrorMessage error={quiz.error} showMessage={quiz.hasFailed} />
        <CTAButton
          {...quiz.save}
          disabled={!hasAllSizes(quiz.choices)}
          text={i18n.string(keys.welcome.update)}
        />
      </ScreenFooter>
    </>
  );
}

const styles = StyleSheet.create({
  page: { gap: 24, paddingHorizontal: 20, paddingVertical: 24 },
  step: { gap: 24 },
});
