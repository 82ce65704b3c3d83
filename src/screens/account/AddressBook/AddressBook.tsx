import { useDispatch, useSelector } from 'react-redux';
import { LoadingScreen } from '@/components/ui/LoadingScreen/LoadingScreen';
import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { addressesLoadingSelector } from '@/state/selectors/account';
import { fetchSavedAddresses } from '@/state/session/account/addresses';
import { MenuRow } from '../MenuRow';
import { useSavedAddresses } from '../useSavedAddresses';
import { AddressBookCard } from './AddressBookCard';

/** Where the member has parcels sent. */
export default function AddressBook() {
  const dispatch = useDispatch();
  const { open } = useNavigator();
  const addresses = useSavedAddresses();
  const isLoading = useSelector(addressesLoadingSelector);
  return (
    <ScreenWrapper
      onRefresh={() => fetchSavedAddresses(dispatch)}
      refreshLoading={isLoading}
      sentryLabel={i18n.string(keys.screenIds.addressBook)}
      showTopDivider
    >
      <MembersOnly>
        {isLoading ? (
          <LoadingScreen />
        ) : (
          <>
            {addresses?.map((address) => (
              <AddressBookCard addresses={addresses} data={address} key={address.id} />
            ))}
            <MenuRow
              onPress={() => open('/account/address-book/add-address')}
              title={i18n.string(keys.addressBookComponent.addNewAddress)}
            />
          </>
        )}
      </MembersOnly>
    </ScreenWrapper>
  );
}
