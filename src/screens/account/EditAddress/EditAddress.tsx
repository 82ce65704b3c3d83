import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch } from 'react-redux';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { showToast } from '@/components/ui/showToast/showToast';
import { updateAccountAddress } from '@/customer/account/addresses';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent/QueryContent';
import { AddressForm } from '@/screens/account/addressForm/AddressForm';
import { useSavedAddresses } from '@/screens/account/useSavedAddresses';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';

/** The form for a saved address. Links may contain only the number at the end of the address's ID. */
export default function EditAddress({ params: { addressId } }: { params: { addressId: string } }) {
  const dispatch = useDispatch();
  const { pop } = useNavigator();
  const book = useSavedAddresses();
  const address =
    book.data?.find(({ id }) => id === addressId) ?? book.data?.find(({ id }) => id.includes(addressId));
  const [cachedAddresses] = useState(book.data);
  // Shows the spinner until the refetch: a link may lead to an address that is newer than the cached address book.
  const data = address || book.data !== cachedAddresses ? book.data : undefined;
  return (
    <ScreenWrapper scroll={false} showTopDivider>
      <MembersOnly>
        <QueryContent query={{ ...book, data }}>
          {() =>
            address ? (
              <AddressForm
                address={address}
                key={address.id}
                onDone={pop}
                onSave={(changes) => updateAccountAddress(dispatch, address.id, changes)}
              />
            ) : (
              <DeletedAddress />
            )
          }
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
