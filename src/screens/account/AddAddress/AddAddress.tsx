import { useDispatch } from 'react-redux';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { saveCustomerAddress } from '@/customer/account/addresses';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AddressForm } from '@/screens/account/addressForm/AddressForm';
import { useSavedAddresses } from '@/screens/account/useSavedAddresses';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';

export default function AddAddress() {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  // Loads the address book, which would otherwise contain only the new address.
  useSavedAddresses();
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <AddressForm onDone={pop} onSave={(address) => saveCustomerAddress(dispatch, address)} />
      </MembersOnly>
    </ScreenWrapper>
  );
}
