import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { getPendingValues } from '@/core/changes/confirmChange';
import { ExplainedError } from '@/core/changes/ExplainedError';
import { noteChangeOf, watchChanges } from '@/core/changes/watchChanges';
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
  hasPhoneOf,
  isSavedAs,
  mapCorlaAddressToCustomerAddressInput,
  mapCustomerAccountAddressToCorlaAddress,
  toAddressRefusal,
} from './addressMapping';
import { type Account, changeAccount } from './changeAccount';

/*
 * Loads and changes the customer's address book. The store gets the result or the failure; callers of a change get its
 * failure too.
 */

async function readAddresses(): Promise<CorlaAddress[]> {
  const { customer } = await (await openCustomerAccount()).fetchSavedAddresses();
  return customer.addresses.nodes
    .filter(({ id }) => id)
    .map((address) => mapCustomerAccountAddressToCorlaAddress(address, customer.defaultAddress?.id));
}

const KEY = ['account', 'addresses'];

const getBook = perSession(() => ({ readAt: 0 }));

/** Returns whether to refetch the address book when the shopper returns: another device may have changed it. */
export const isAddressBookStale = (): boolean => getAge(getBook().readAt) > STALE_AFTER_MS;

/** Loads the address book for the store. If it has changed meanwhile, it is refetched. */
async function readCurrentAddresses(): Promise<CorlaAddress[]> {
  const hasChanged = watchChanges();
  const reading = readAddresses();
  await Promise.allSettled([reading]);
  if (hasChanged(KEY)) return readCurrentAddresses();
  const addresses = await reading;
  getBook().readAt = Date.now();
  return addresses;
}

/** Loads the address book into the store, and returns it if that succeeds. */
export const fetchSavedAddresses = (dispatch: Dispatch): Promise<CorlaAddress[] | undefined> =>
  awaitableAsyncAction(
    readCurrentAddresses(),
    accountActions.fetchSavedAddresses,
    dispatch,
    'fetchSavedAddresses',
  );

const show = (dispatch: Dispatch, value: CorlaAddress[]): unknown =>
  dispatch({ type: accountActions.fetchSavedAddresses.done, value });

/** Refetches and shows the address book after a change whose outcome is unknown. Earlier responses no longer count. */
async function refetchBook(dispatch: Dispatch): Promise<CorlaAddress[]> {
  noteChangeOf(KEY);
  const addresses = await readCurrentAddresses();
  show(dispatch, addresses);
  return addresses;
}

const explain = (error: unknown): never => {
  throw error instanceof ExplainedError ? toAddressRefusal(error) : error;
};

/** One queue for all changes of the address book, since the last selected default address must win. */
const BOOK = 'address book';

const isSame = (one: CorlaAddress, other: CorlaAddress): boolean =>
  deepEqual({ ...one, id: '', preferred: false }, { ...other, id: '', preferred: false });

/**
 * Adds a new address to the visible address book, and removes duplicates of it, which a retried request may have left.
 */
async function showNew(dispatch: Dispatch, account: Account, saved: CorlaAddress): Promise<void> {
  noteChangeOf(KEY);
  const addresses = await readCurrentAddresses();
  const found = addresses.filter((other) => isSame(other, saved));
  const kept = found.find(({ preferred }) => preferred) ?? saved;
  const copies = found.filter(({ id }) => id !== kept.id);
  for (const { id } of copies) await account.customerAddressDelete({ addressId: id });
  if (copies.length) await refetchBook(dispatch);
  else show(dispatch, addresses);
}

const createAddress = (dispatch: Dispatch, address: CorlaAddress): Promise<CorlaAddress> => {
  const finish = (account: Account, saved: CorlaAddress) => {
    dispatch({ type: accountActions.addSavedAddress.done, value: saved });
    // Loads the address book in the background, since the service has confirmed the address.
    showNew(dispatch, account, saved).catch(logError);
    return saved;
  };
  return changeAccount({
    thing: BOOK,
    values: address,
    isAddition: true,
    // If the member has deleted the address, this is another one.
    isCurrent: async (saved) =>
      store.getState().account.addresses.value?.some((other) => isSame(other, saved)) ?? true,
    async send(account) {
      const { customerAddress } = await account
        .customerAddressCreate({
          address: mapCorlaAddressToCustomerAddressInput(address),
          defaultAddress: address.preferred ?? false,
        })
        .catch(explain);
      if (!customerAddress?.id) throw new Error('Unable to create customer address.');
      const defaultId = address.preferred ? customerAddress.id : undefined;
      return finish(account, mapCustomerAccountAddressToCorlaAddress(customerAddress, defaultId));
    },
    async read(account) {
      // A new address has no company, since the form has no field for it.
      const added = { company: '', phone: '', ...address };
      const isMeant = (other: CorlaAddress) => isSavedAs(other, added) && hasPhoneOf(other, added);
      const saved = (await readAddresses()).find(isMeant);
      return saved && finish(account, saved);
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
  wanted?: Partial<CorlaAddress>;
  send: (account: Account) => Promise<unknown>;
};

/** Returns whether the shop may have another value in a field of a saved address than the visible one. */
export const isFieldPending = (addressId: string, field: string): boolean => {
  const values = getPendingValues(BOOK) ?? {};
  return Reflect.get(values, 'addressId') === addressId && field in values;
};

/** Returns the address book after a change. */
const applyChange = (addresses: CorlaAddress[], { addressId, wanted }: Change): CorlaAddress[] =>
  addresses.flatMap((address) => {
    const preferred = wanted?.preferred ? address.id === addressId : address.preferred;
    if (address.id !== addressId) return { ...address, preferred };
    return wanted ? { ...address, ...wanted, id: addressId, preferred } : [];
  });

/** Changes a saved address. Fails for one that another device has deleted. */
async function changeAddress(dispatch: Dispatch, change: Change): Promise<void> {
  const { addressId, send, wanted } = change;
  await changeAccount({
    thing: BOOK,
    values: { addressId, ...wanted },
    async send(account) {
      await send(account).catch(explain);
      noteChangeOf(KEY);
      const { value } = store.getState().account.addresses;
      if (value) show(dispatch, applyChange(value, change));
      // The service responds with at most one address.
      void fetchSavedAddresses(dispatch);
      return true;
    },
    async read() {
      const saved = (await refetchBook(dispatch)).find(({ id }) => id === addressId);
      if (!wanted) return saved ? undefined : true;
      if (!saved) throw new ExplainedError(i18n.string(keys.addressBookComponent.addressGone));
      const address = { id: addressId, ...wanted };
      const isMade = isSavedAs(saved, address) && hasPhoneOf(saved, address);
      return isMade && (saved.preferred || !wanted.preferred) ? true : undefined;
    },
  });
}

async function editAddress(dispatch: Dispatch, addressId: string, address: CorlaAddress): Promise<void> {
  if (!addressId) throw new Error('Cannot edit unspecified address');
  await changeAddress(dispatch, {
    addressId,
    wanted: address,
    send: (account) =>
      account.customerAddressUpdate({
        address: mapCorlaAddressToCustomerAddressInput(address),
        addressId,
        // The shop refuses `false` for the default address, and this one may have become that elsewhere.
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
    changeAddress(dispatch, { addressId, send: (account) => account.customerAddressDelete({ addressId }) }),
    accountActions.deleteSavedAddress,
    dispatch,
    'deleteSavedAddress',
    { addressId },
  );

async function makeDefault(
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
    wanted: { preferred: true },
    send: (account) => account.customerDefaultAddressUpdate({ addressId }),
  });
}

export const updatePreferredAccountAddress = (
  dispatch: Dispatch,
  addressId: string | undefined,
  addresses: readonly CorlaAddress[] = [],
): Promise<void> =>
  throwingAsyncAction(
    makeDefault(dispatch, addressId, addresses),
    accountActions.updatePreferredAddress,
    dispatch,
    'updatePreferredAccountAddress',
    { addressId },
  );
