import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { useMember } from '@/customer/account/useMember';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { PersonalDetailsComponent } from './PersonalDetailsComponent';

/** Edits the member's name and contact details. */
export default function PersonalDetails() {
  const member = useMember();
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} wrapInSafeArea>
      <DropdownHeader onBackPress={pop} title={i18n.string(keys.accountDetails.personalDetails)} />
      <MembersOnly>
        {member.status === 'known' && <PersonalDetailsComponent account={member.customer} />}
      </MembersOnly>
    </ScreenWrapper>
  );
}
