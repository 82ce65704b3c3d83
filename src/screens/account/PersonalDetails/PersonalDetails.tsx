import { useSelector } from 'react-redux';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { accountSelector } from '@/state/selectors/account';
import { PersonalDetailsComponent } from './PersonalDetailsComponent';

/** Who the member is, and how to reach them. */
export default function PersonalDetails() {
  const account = useSelector(accountSelector);
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.personalDetails)} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.accountDetails.personalDetails)} />
      <MembersOnly>{account && <PersonalDetailsComponent account={account} />}</MembersOnly>
    </ScreenWrapper>
  );
}
