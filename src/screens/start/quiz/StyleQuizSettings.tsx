import { ScrollView, StyleSheet } from 'react-native';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { ErrorMessage } from '@/components/ui/ErrorMessage';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import { i18n, keys } from '@/i18n/i18n';
import { hasAllSizes } from './answers';
import { OnboardingInterests } from './interests/OnboardingInterests';
import { OnboardingBrands } from './OnboardingBrands';
import { OnboardingCategories } from './OnboardingCategories';
import { OnboardingSizes } from './sizes/OnboardingSizes';
import { useStyleQuiz } from './useStyleQuiz';

/** The full quiz on one page, for members who edit their answers. */
export function StyleQuizSettings({ onCompleted }: { onCompleted: () => void }) {
  const quiz = useStyleQuiz(onCompleted);
  return (
    <>
      <ScrollView contentContainerStyle={styles.page} showsVerticalScrollIndicator={false}>
        <OnboardingCategories isScreen quiz={quiz} />
        <Divider />
        <OnboardingInterests isScreen quiz={quiz} />
        <Divider />
        <OnboardingSizes isScreen quiz={quiz} />
        <OnboardingBrands isScreen quiz={quiz} />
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
});
