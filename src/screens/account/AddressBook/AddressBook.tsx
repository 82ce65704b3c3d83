import { ScreenWrapper } from '@/components/ui/ScreenWrapper/ScreenWrapper';
import { savedAddressesQuery } from '@/customer/account/addresses';
import { i18n, keys } from '@/i18n/i18n';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { QueryContent } from '@/navigation/page/QueryContent';
import { MembersOnly } from '@/screens/id/MemberPage/MembersOnly';
import { useDefinedQuery } from '@/state/query/defineQuery';
import { MenuRow } from '../MenuRow';
import { AddressBookCard } from './AddressBookCard';

export default function AddressBook() {
  const { open } = useNavigator();
  const book = useDefinedQuery(savedAddressesQuery());
  return (
    <ScreenWrapper onRefresh={book.refetch} showTopDivider>
      <MembersOnly>
        <QueryContent query={book}>
          {(addresses) => (
            <>
              {addresses.map((address) => (
                <AddressBookCard data={address} key={address.id} />
              ))}
              <MenuRow
                onPress={() => open('/account/address-book/add-address')}
                title={i18n.string(keys.addressBookComponent.addNewAddress)}
              />
            </>
          )}
        </QueryContent>
      </MembersOnly>
    </ScreenWrapper>
  );
}
