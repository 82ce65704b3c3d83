import {
  customerAddressCreate,
  customerAddressDelete,
  customerAddressUpdate,
  fetchSavedAddresses,
} from '@/commerce/customer-account/customerAccount';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { getPendingValues } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';
import { logRequest } from '@/core/logging/logRequest';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { defineQuery } from '@/state/query/defineQuery';
import { isSavedAs, toAddressInput, toCorlaAddress, withFormFieldNames } from './addressMapping';
import { changeAccount } from './changeAccount';

async function requestAddresses(): Promise<CorlaAddress[]> {
  const { customer } = await fetchSavedAddresses();
  return customer.addresses.nodes.map((address) => toCorlaAddress(address, customer.defaultAddress?.id));
}

/** The customer's address book. */
export const savedAddressesQuery = defineQuery(() => ({
  key: ['shopify', 'addresses'],
  fetch: () => logRequest('fetchSavedAddresses', 'ACCOUNT_FETCH_SAVED_ADDRESSES', requestAddresses()),
  // Other devices change it, too.
  staleTime: 0,
}));

/** One queue for all changes of the address book, since the last selected default address must win. */
const ADDRESS_BOOK = 'address book';

/** Returns whether the shop may have another value in a field of an address than the visible one. */
export function isFieldPending(addressId: string, field: string): boolean {
  const pending = getPendingValues(ADDRESS_BOOK) ?? {};
  return 'addressId' in pending && pending.addressId === addressId && field in pending;
}

type Change = {
  values: object;
  /** The address that is changed. If another device has deleted it, the change fails. */
  addressId?: string;
  send: () => Promise<unknown>;
  /** Returns the address book after the change. If that is the same one, the change was already made. */
  apply: (addresses: CorlaAddress[]) => CorlaAddress[];
  isOneTime?: boolean;
};

/** Compares all values, but the shop may write some in another way, such as a phone number. */
const isSameBook = (saved: CorlaAddress[], changed: CorlaAddress[]): boolean =>
  saved.length === changed.length &&
  changed.every((address) =>
    saved.some(
      (other) =>
        other.id === address.id && other.preferred === address.preferred && isSavedAs(other, address),
    ),
  );

/** Sends a change of the address book, shows it at once, and refetches the rest, also if the outcome is unknown. */
const changeAddressBook = (name: string, type: string, { addressId, apply, send, ...change }: Change) =>
  logRequest(
    name,
    type,
    changeAccount({
      ...change,
      changeKey: ADDRESS_BOOK,
      async send() {
        const { invalidate, read, write } = savedAddressesQuery();
        try {
          await send();
          const addresses = read();
          if (addresses) write(apply(addresses));
          return true;
        } catch (error) {
          throw error instanceof ExplainedError ? withFormFieldNames(error) : error;
        } finally {
          void invalidate();
        }
      },
      async readOutcome() {
        const addresses = await requestAddresses();
        savedAddressesQuery().write(addresses);
        if (addressId && !addresses.some(({ id }) => id === addressId)) {
          throw new ExplainedError(i18n.string(keys.addressBookComponent.addressGone));
        }
        return isSameBook(addresses, apply(addresses)) || undefined;
      },
    }),
    change.values,
  );

/** Deletes copies of a new address, since browsers repeat a request by themselves when the connection breaks. */
async function deleteCopies(address: CorlaAddress): Promise<void> {
  const addresses = await savedAddressesQuery().fetch({ refetch: 'force' });
  const matches = addresses?.filter((saved) => isSavedAs(saved, address)) ?? [];
  const original = matches.find(({ preferred }) => preferred) ?? matches[0];
  for (const { id } of matches) if (id !== original?.id) await deleteSavedAddress(id);
}

export async function saveCustomerAddress(address: CorlaAddress): Promise<void> {
  let created: CorlaAddress | undefined;
  const add = () =>
    changeAddressBook('saveCustomerAddress', 'ACCOUNT_ADD_SAVED_ADDRESS', {
      values: { address },
      isOneTime: true,
      async send() {
        const { customerAddress } = await customerAddressCreate({
          address: toAddressInput(address),
          defaultAddress: false,
        });
        if (!customerAddress) throw new Error('Unable to create customer address.');
        created = toCorlaAddress(customerAddress);
      },
      apply: (addresses) =>
        addresses.some((saved) => isSavedAs(saved, address)) ? addresses : [...addresses, created ?? address],
    });
  await add();
  // An earlier press may have added the same address late, and the shopper may have deleted it since.
  const addresses = savedAddressesQuery().read();
  if (!created && addresses && !addresses.some((saved) => isSavedAs(saved, address))) await add();
  deleteCopies(address).catch(logError);
}

/** Changes only the given fields, since another device may have changed the others. */
export const updateAccountAddress = (address: CorlaAddress) =>
  changeAddressBook('editSavedAddress', 'ACCOUNT_EDIT_SAVED_ADDRESS', {
    values: { addressId: address.id, ...address },
    addressId: address.id,
    send: () =>
      customerAddressUpdate({
        address: toAddressInput(address),
        addressId: address.id,
      }),
    apply: (addresses) =>
      addresses.map((saved) => (saved.id === address.id ? { ...saved, ...address } : saved)),
  });

export const updatePreferredAccountAddress = (addressId: string) =>
  changeAddressBook('updatePreferredAccountAddress', 'ACCOUNT_UPDATE_PREFERRED_ADDRESS', {
    values: { addressId, preferred: true },
    addressId,
    send: () => customerAddressUpdate({ addressId, defaultAddress: true }),
    apply: (addresses) => addresses.map((address) => ({ ...address, preferred: address.id === addressId })),
  });

export const deleteSavedAddress = (addressId: string) =>
  changeAddressBook('deleteSavedAddress', 'ACCOUNT_DELETE_SAVED_ADDRESS', {
    values: { addressId },
    send: () => customerAddressDelete({ addressId }),
    apply: (addresses) => addresses.filter(({ id }) => id !== addressId),
  });
