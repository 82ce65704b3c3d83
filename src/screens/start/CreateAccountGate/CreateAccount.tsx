import { useDispatch } from 'react-redux';
import { DropdownHeader } from '@/components/ui/DropdownHeader/DropdownHeader';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { logError } from '@/core/logging/console';
import { useRefetchOnResume } from '@/core/query/useRefetchOnResume';
import { attempt } from '@/core/utilities/attempt';
import { refetchAccount } from '@/customer/account/profile';
import { useMember } from '@/customer/account/useMember';
import { logout } from '@/customer/signOut/logout';
import { i18n, keys } from '@/i18n/i18n';
import { NewMemberForm } from './NewMemberForm';

/** Collects the details of new members. The gates show it to members without a name. */
export default function CreateAccount() {
  const dispatch = useDispatch();
  const member = useMember();
  // The names may have been saved on another device.
  useRefetchOnResume(true, () => attempt(() => refetchAccount(dispatch)));
  return (
    <ScreenWrapper scroll={false} sentryLabel="PERSONALDETAILS" showTopDivider wrapInSafeArea>
      <DropdownHeader
        onBackPress={() => logout(dispatch).catch(logError)}
        title={i18n.string(keys.screenTitles.createAccount)}
      />
      {member.status === 'known' && <NewMemberForm account={member.customer} />}
    </ScreenWrapper>
  );
}
