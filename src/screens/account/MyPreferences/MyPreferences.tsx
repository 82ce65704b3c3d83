import { ScrollView, StyleSheet } from 'react-native';
import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { CTAButton } from '@/components/ui/CTAButton/CTAButton';
import { Divider } from '@/components/ui/Divider';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ErrorMessage } from '@/components/ui/ErrorMessage';
import { ScreenFooter } from '@/components/ui/ScreenWrapper/ScreenFooter';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { hasAllSizes } from '@/screens/start/quiz/answers';
import { OnboardingInterests } from '@/screens/start/quiz/interests/OnboardingInterests';
import { OnboardingBrands } from '@/screens/start/quiz/OnboardingBrands';
import { OnboardingCategories } from '@/screens/start/quiz/OnboardingCategories';
import { OnboardingSizes } from '@/screens/start/quiz/sizes/OnboardingSizes';
import { useStyleQuiz } from '@/screens/start/quiz/useStyleQuiz';

/** Edits the member's answers to the style quiz. */
export default function MyPreferences() {
  const { pop } = useNavigator();
  const membership = useVoskCustomerQuery();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.screenTitles.preferences)} />
      <MembersOnly>
        <QueryContent query={membership}>{() => <StyleQuiz />}</QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

/** All steps of the quiz on one page. */
function StyleQuiz() {
  const { pop } = useNavigator();
  const quiz = useStyleQuiz(pop);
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
