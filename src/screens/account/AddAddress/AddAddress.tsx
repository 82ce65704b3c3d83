import { useDispatch, useSelector } from 'react-redux';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { fetchSavedAddresses, saveCustomerAddress } from '@/customer/account/addresses';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { AddressForm } from '@/screens/account/addressForm/AddressForm';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { addressesSelector } from '@/state/selectors/account';

export default function AddAddress() {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  const isBookKnown = Boolean(useSelector(addressesSelector));
  const save = async (address: CorlaAddress) => {
    await saveCustomerAddress(dispatch, address);
    // Without this read, an address book that was never read would seem to hold the new address only.
    if (!isBookKnown) await fetchSavedAddresses(dispatch);
  };
  return (
    <ScreenWrapper scroll={false} sentryLabel={i18n.string(keys.screenIds.addAddress)} showTopDivider>
      <MembersOnly>
        <AddressForm onDone={pop} onSave={save} />
      </MembersOnly>
    </ScreenWrapper>
  );
}
