import { useEffect, useEffectEvent } from 'react';
import { LoadingScreen } from '@/components/ui/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { showToast } from '@/components/ui/showToast/showToast';
import { savedAddressesQuery, updateAccountAddress } from '@/customer/account/addresses';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { AddressForm } from '@/screens/account/addressForm/AddressForm';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** The form for a saved address. Links may contain only the number at the end of the address's ID. */
export default function EditAddress({ params: { addressId } }: { params: { addressId: string } }) {
  const { pop } = useNavigator();
  const address = useDefinedQuery(savedAddressesQuery(), {
    select: (addresses) =>
      addresses?.find(({ id }) => id === addressId) ??
      addresses?.find(({ id }) => id.includes(addressId)) ??
      null,
  });
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        {/* A link may lead to an address that is newer than the cached address book. */}
        <QueryContent empty={address.isFetching ? <LoadingScreen /> : <DeletedAddress />} query={address}>
          {(saved) => (
            <AddressForm address={saved} key={saved.id} onDone={pop} onSave={updateAccountAddress} />
          )}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}

/** Returns to the address book if the address was deleted on another device. */
function DeletedAddress() {
  const { open, pop } = useNavigator();
  const leave = useEffectEvent(() => {
    showToast({ type: 'error', text2: i18n.string(keys.addressBookComponent.addressGone) });
    pop();
    // A link opens this screen without the address book below it.
    open('/account/address-book');
  });
  useEffect(() => leave(), []);
  return null;
}
