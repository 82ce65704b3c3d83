import { getCustomerAccountDataSource } from '@/commerce/customer-account/getCustomerAccountDataSource';
import { createChangeDetector, recordChange } from '@/core/changes/createChangeDetector';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { getPendingValues } from '@/core/changes/sendAndVerify';
import { logError } from '@/core/logging/console';
import { STALE_AFTER_MS } from '@/core/query/resume';
import { perSession } from '@/core/session/session';
import type { Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction, throwingAsyncAction } from '@/core/store/asyncActions';
import { deepEqual } from '@/core/utilities/records';
import { getAge } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { accountActions } from '@/state/slices/accountActions';
import { store } from '@/state/store';
import {
  hasSamePhone,
  isSavedAs,
  mapCorlaAddressToCustomerAddressInput,
  mapCustomerAccountAddressToCorlaAddress,
  withFormFieldNames,
} from './addressMapping';
import { type AccountDataSource, changeAccount } from './changeAccount';

/*
 * Loads and changes the customer's address book. Results and failures are written to the store; failed changes also
 * reject.
 */

async function fetchAddresses(): Promise<CorlaAddress[]> {
  const { customer } = await (await getCustomerAccountDataSource()).fetchSavedAddresses();
  return customer.addresses.nodes
    .filter(({ id }) => id)
    .map((address) => mapCustomerAccountAddressToCorlaAddress(address, customer.defaultAddress?.id));
}

const KEY = ['account', 'addresses'];

const getAddressBookState = perSession(() => ({ fetchedAt: 0 }));

/** Returns whether to refetch the address book when the shopper returns: another device may have changed it. */
export const isAddressBookStale = (): boolean => getAge(getAddressBookState().fetchedAt) > STALE_AFTER_MS;

/** Loads the address book, and refetches it if it has changed since the request. */
async function fetchCurrentAddresses(): Promise<CorlaAddress[]> {
  const hasChanged = createChangeDetector();
  const request = fetchAddresses();
  await Promise.allSettled([request]);
  if (hasChanged(KEY)) return fetchCurrentAddresses();
  const addresses = await request;
  getAddressBookState().fetchedAt = Date.now();
  return addresses;
}

/** Loads the address book into the store, and returns it if that succeeds. */
export const fetchSavedAddresses = (dispatch: Dispatch): Promise<CorlaAddress[] | undefined> =>
  awaitableAsyncAction(
    fetchCurrentAddresses(),
    accountActions.fetchSavedAddresses,
    dispatch,
    'fetchSavedAddresses',
  );

const updateStore = (dispatch: Dispatch, value: CorlaAddress[]): unknown =>
  dispatch({ type: accountActions.fetchSavedAddresses.done, value });

/** Refetches and shows the address book after a change whose outcome is unknown. Earlier responses no longer count. */
async function refetchAddressBook(dispatch: Dispatch): Promise<CorlaAddress[]> {
  recordChange(KEY);
  const addresses = await fetchCurrentAddresses();
  updateStore(dispatch, addresses);
  return addresses;
}

const rethrowWithFormFields = (error: unknown): never => {
  throw error instanceof ExplainedError ? withFormFieldNames(error) : error;
};

/** One queue for all changes of the address book, since the last selected default address must win. */
const ADDRESS_BOOK = 'address book';

const isSameAddress = (one: CorlaAddress, other: CorlaAddress): boolean =>
  deepEqual({ ...one, id: '', preferred: false }, { ...other, id: '', preferred: false });

/** Refetches the address book after an addition, and deletes duplicates that a retried request may have created. */
async function showNewAddress(
  dispatch: Dispatch,
  source: AccountDataSource,
  saved: CorlaAddress,
): Promise<void> {
  recordChange(KEY);
  const addresses = await fetchCurrentAddresses();
  const matches = addresses.filter((other) => isSameAddress(other, saved));
  const original = matches.find(({ preferred }) => preferred) ?? saved;
  const duplicates = matches.filter(({ id }) => id !== original.id);
  for (const { id } of duplicates) await source.customerAddressDelete({ addressId: id });
  if (duplicates.length) await refetchAddressBook(dispatch);
  else updateStore(dispatch, addresses);
}

const createAddress = (dispatch: Dispatch, address: CorlaAddress): Promise<CorlaAddress> => {
  const finish = (source: AccountDataSource, saved: CorlaAddress) => {
    dispatch({ type: accountActions.addSavedAddress.done, value: saved });
    // Loads the address book in the background, since the service has confirmed the address.
    showNewAddress(dispatch, source, saved).catch(logError);
    return saved;
  };
  return changeAccount({
    changeKey: ADDRESS_BOOK,
    values: address,
    isAddition: true,
    // If the member has deleted the address since, it has to be added again.
    stillExists: async (saved) =>
      store.getState().account.addresses.value?.some((other) => isSameAddress(other, saved)) ?? true,
    async send(source) {
      const { customerAddress } = await source
        .customerAddressCreate({
          address: mapCorlaAddressToCustomerAddressInput(address),
          defaultAddress: address.preferred ?? false,
        })
        .catch(rethrowWithFormFields);
      if (!customerAddress?.id) throw new Error('Unable to create customer address.');
      const defaultId = address.preferred ? customerAddress.id : undefined;
      return finish(source, mapCustomerAccountAddressToCorlaAddress(customerAddress, defaultId));
    },
    async readOutcome(source) {
      // A new address has no company, since the form has no field for it.
      const added = { company: '', phone: '', ...address };
      const isAddedAddress = (other: CorlaAddress) => isSavedAs(other, added) && hasSamePhone(other, added);
      const saved = (await fetchAddresses()).find(isAddedAddress);
      return saved && finish(source, saved);
    },
  });
};

export const saveCustomerAddress = (dispatch: Dispatch, address: CorlaAddress): Promise<CorlaAddress> =>
  throwingAsyncAction(
    createAddress(dispatch, address),
    accountActions.addSavedAddress,
    dispatch,
    'saveCustomerAddress',
    { address },
  );

type Change = {
  addressId: string;
  /** The new values of the address. Without them, it is removed. */
  newValues?: Partial<CorlaAddress>;
  send: (source: AccountDataSource) => Promise<unknown>;
};

/** Returns whether the shop may have another value in a field of a saved address than the visible one. */
export const isFieldPending = (addressId: string, field: string): boolean => {
  const values = getPendingValues(ADDRESS_BOOK) ?? {};
  return Reflect.get(values, 'addressId') === addressId && field in values;
};

/** Returns the address book after a change. */
const applyChange = (addresses: CorlaAddress[], { addressId, newValues }: Change): CorlaAddress[] =>
  addresses.flatMap((address) => {
    const preferred = newValues?.preferred ? address.id === addressId : address.preferred;
    if (address.id !== addressId) return { ...address, preferred };
    return newValues ? { ...address, ...newValues, id: addressId, preferred } : [];
  });

/** Changes a saved address. Fails for one that another device has deleted. */
async function changeAddress(dispatch: Dispatch, change: Change): Promise<void> {
  const { addressId, send, newValues } = change;
  await changeAccount({
    changeKey: ADDRESS_BOOK,
    values: { addressId, ...newValues },
    async send(source) {
      await send(source).catch(rethrowWithFormFields);
      recordChange(KEY);
      const { value } = store.getState().account.addresses;
      if (value) updateStore(dispatch, applyChange(value, change));
      // The service responds with at most one address.
      void fetchSavedAddresses(dispatch);
      return true;
    },
    async readOutcome() {
      const saved = (await refetchAddressBook(dispatch)).find(({ id }) => id === addressId);
      if (!newValues) return saved ? undefined : true;
      if (!saved) throw new ExplainedError(i18n.string(keys.addressBookComponent.addressGone));
      const address = { id: addressId, ...newValues };
      const isSaved = isSavedAs(saved, address) && hasSamePhone(saved, address);
      return isSaved && (saved.preferred || !newValues.preferred) ? true : undefined;
    },
  });
}

async function editAddress(dispatch: Dispatch, addressId: string, address: CorlaAddress): Promise<void> {
  if (!addressId) throw new Error('Cannot edit unspecified address');
  await changeAddress(dispatch, {
    addressId,
    newValues: address,
    send: (source) =>
      source.customerAddressUpdate({
        address: mapCorlaAddressToCustomerAddressInput(address),
        addressId,
        // The shop refuses `false` for the default address, which another device may have changed to this one.
        defaultAddress: address.preferred || undefined,
      }),
  });
}

/** Changes only the given fields, since another device may have changed the others. */
export const updateAccountAddress = (
  dispatch: Dispatch,
  addressId: string | undefined,
  address: CorlaAddress,
): Promise<void> =>
  throwingAsyncAction(
    editAddress(dispatch, addressId || address.id, address),
    accountActions.editSavedAddress,
    dispatch,
    'editSavedAddress',
    { addressId },
  );

export const deleteSavedAddress = (dispatch: Dispatch, addressId: string): Promise<void> =>
  throwingAsyncAction(
    changeAddress(dispatch, { addressId, send: (source) => source.customerAddressDelete({ addressId }) }),
    accountActions.deleteSavedAddress,
    dispatch,
    'deleteSavedAddress',
    { addressId },
  );

async function setDefaultAddress(
  dispatch: Dispatch,
  addressId: string | undefined,
  addresses: readonly CorlaAddress[],
): Promise<void> {
  if (!addressId) throw new Error('Cannot set preferred address without an ID');
  if (addresses.some(({ id, preferred }) => preferred && id === addressId)) {
    await fetchSavedAddresses(dispatch);
    return;
  }
  await changeAddress(dispatch, {
    addressId,
    newValues: { preferred: true },
    send: (source) => source.customerDefaultAddressUpdate({ addressId }),
  });
}

export const updatePreferredAccountAddress = (
  dispatch: Dispatch,
  addressId: string | undefined,
  addresses: readonly CorlaAddress[] = [],
): Promise<void> =>
  throwingAsyncAction(
    setDefaultAddress(dispatch, addressId, addresses),
    accountActions.updatePreferredAddress,
    dispatch,
    'updatePreferredAccountAddress',
    { addressId },
  );
