import { useVoskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { QueryContent } from '@/components/ui/QueryContent/QueryContent';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { StyleQuizSettings } from '@/screens/start/quiz/StyleQuizSettings';

/** What the member has told of their taste and sizes. */
export default function MyPreferences() {
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.myPreferences)} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.screenTitles.preferences)} />
      <QueryContent query={useVoskCustomerQuery()}>
        {() => <StyleQuizSettings onCompleted={pop} />}
      </QueryContent>
    </ScreenWrapper>
  );
}
