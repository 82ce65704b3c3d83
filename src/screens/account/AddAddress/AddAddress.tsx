import { useDispatch } from 'react-redux';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { AddressForm } from '@/screens/account/addressForm/AddressForm';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { saveCustomerAddress } from '@/state/session/account/addresses';

export default function AddAddress() {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.addAddress)} showTopDivider>
      <MembersOnly>
        <AddressForm
          onDone={pop}
          onSave={async (address) => Boolean(await saveCustomerAddress(dispatch, address))}
        />
      </MembersOnly>
    </ScreenWrapper>
  );
}
