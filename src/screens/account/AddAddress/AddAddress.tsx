import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { saveCustomerAddress } from '@/customer/account/addresses';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { AddressForm } from '@/screens/account/addressForm/AddressForm';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';

export default function AddAddress() {
  const { pop } = useNavigator();
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <AddressForm onDone={pop} onSave={saveCustomerAddress} />
      </MembersOnly>
    </ScreenWrapper>
  );
}
