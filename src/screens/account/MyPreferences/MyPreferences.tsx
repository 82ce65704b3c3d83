import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { StyleQuizSettings } from '@/screens/start/quiz/StyleQuizSettings';

/** Edits the member's answers to the style quiz. */
export default function MyPreferences() {
  const { pop } = useNavigator();
  const customer = useVoskCustomerQuery();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.screenTitles.preferences)} />
      <MembersOnly>
        <QueryContent query={customer}>{() => <StyleQuizSettings onCompleted={pop} />}</QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
