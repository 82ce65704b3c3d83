import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { NoAnswer } from '@/core/changes/NoAnswer';
import { Refusal } from '@/core/changes/Refusal';
import { noteChangeOf, watchChanges } from '@/core/changes/watchChanges';
import { FRESH_MS } from '@/core/query/returns';
import { perSession } from '@/core/session/session';
import type { AsyncActionTypes, Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction, throwingAsyncAction } from '@/core/store/asyncActions';
import { deepEqual } from '@/core/utilities/records';
import { getAge } from '@/core/utilities/timing';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { accountActions } from '@/state/slices/accountActions';
import {
  hasPhoneOf,
  isSavedAs,
  mapCorlaAddressToCustomerAddressInput,
  mapCustomerAccountAddressToCorlaAddress,
  toAddressRefusal,
} from './addressMapping';
import { type Account, changeAccount } from './changeAccount';

/**
 * Reads and changes the customer's address book. The store has the result or the failure; callers of a change get its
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

/** Whether the address book is to be read anew when the shopper returns: another device may have changed it. */
export const isAddressBookOld = (): boolean => getAge(getBook().readAt) > FRESH_MS;

/** Reads the address book for the store. If it has changed meanwhile, it is read again. */
async function readCurrentAddresses(): Promise<CorlaAddress[]> {
  const hasChanged = watchChanges();
  const reading = readAddresses();
  await Promise.allSettled([reading]);
  if (hasChanged(KEY)) return readCurrentAddresses();
  const addresses = await reading;
  getBook().readAt = Date.now();
  return addresses;
}

/** Reads the address book into the store, and gives it if that succeeds. */
export const fetchSavedAddresses = (dispatch: Dispatch): Promise<CorlaAddress[] | undefined> =>
  awaitableAsyncAction(
    readCurrentAddresses(),
    accountActions.fetchSavedAddresses,
    dispatch,
    'fetchSavedAddresses',
  );

/** Shows a change of the address book. The service answers with one address at most, so the whole list is read. */
async function showChange(dispatch: Dispatch): Promise<void> {
  noteChangeOf(KEY);
  await fetchSavedAddresses(dispatch);
}

const explain = (error: unknown): never => {
  throw error instanceof Refusal ? toAddressRefusal(error) : error;
};

/** One queue for all changes of the book, since the last chosen default address must win. */
const BOOK = 'address book';

/** Makes a change. If its answer is lost, the address book shows whether the change was made. */
const change = <T>(
  dispatch: Dispatch,
  send: (account: Account) => Promise<T>,
  findOutcome: (addresses: readonly CorlaAddress[]) => T | undefined,
  isDoneOnce = false,
): Promise<T> =>
  changeAccount({
    thing: BOOK,
    isDoneOnce,
    onLate: () => showChange(dispatch),
    send: (account) => send(account).catch(explain),
    read: async () => findOutcome(await readAddresses()),
  });

const isSame = (one: CorlaAddress, other: CorlaAddress): boolean =>
  deepEqual({ ...one, id: '', preferred: false }, { ...other, id: '', preferred: false });

/** Removes copies of an address, which a repeated request may have left. */
async function takeOutRepeats(account: Account, saved: CorlaAddress, onRepeat: () => void) {
  const found = (await readAddresses()).filter((other) => isSame(other, saved));
  const left = found.find(({ preferred }) => preferred) ?? saved;
  for (const { id } of found) {
    if (id === left.id) continue;
    onRepeat();
    await account.customerAddressDelete({ addressId: id });
  }
  return left;
}

const createAddress = (
  dispatch: Dispatch,
  address: CorlaAddress,
  onRepeat: () => void,
): Promise<CorlaAddress> =>
  changeAccount({
    thing: BOOK,
    addition: `address ${JSON.stringify(address)}`,
    isDoneOnce: true,
    onLate: () => showChange(dispatch),
    async send(account) {
      const { customerAddress } = await account
        .customerAddressCreate({
          address: mapCorlaAddressToCustomerAddressInput(address),
          defaultAddress: address.preferred ?? false,
        })
        .catch(explain);
      if (!customerAddress?.id) throw new Error('Unable to create customer address.');
      return mapCustomerAccountAddressToCorlaAddress(
        customerAddress,
        address.preferred ? customerAddress.id : undefined,
      );
    },
    async read() {
      // A new address has no company, as the form doesn't ask for one.
      const added = { company: '', phone: '', ...address };
      return (await readAddresses()).find((saved) => isSavedAs(saved, added) && hasPhoneOf(saved, added));
    },
    correct: (account, saved) => takeOutRepeats(account, saved, onRepeat),
  });

export async function saveCustomerAddress(dispatch: Dispatch, address: CorlaAddress): Promise<CorlaAddress> {
  let isListOld = false;
  const onRepeat = () => {
    isListOld = true;
  };
  const saved = await throwingAsyncAction(
    createAddress(dispatch, address, onRepeat),
    accountActions.addSavedAddress,
    dispatch,
    'saveCustomerAddress',
    { address },
  );
  noteChangeOf(KEY);
  if (isListOld) await fetchSavedAddresses(dispatch);
  return saved;
}

type Change = {
  types: AsyncActionTypes<void>;
  name: string;
  addressId?: string;
  run: () => Promise<unknown>;
};

/** Finds out whether a change was refused because another device has deleted the address. */
async function explainRefusal(dispatch: Dispatch, error: unknown, addressId?: string): Promise<unknown> {
  if (!(error instanceof Refusal) || error instanceof NoAnswer) return error;
  const addresses = await fetchSavedAddresses(dispatch);
  const isGone = addresses?.every(({ id }) => id !== addressId);
  return isGone ? new Refusal(i18n.string(keys.addressBookComponent.addressGone)) : error;
}

async function changeAddresses(dispatch: Dispatch, { addressId, name, run, types }: Change): Promise<void> {
  const made = run().then(() => {});
  try {
    await throwingAsyncAction(made, types, dispatch, name, { addressId });
  } catch (error) {
    throw await explainRefusal(dispatch, error, addressId);
  }
  await showChange(dispatch);
}

/** Changes the fields that are given; the others stay as they are, which may be as another device has left them. */
export const updateAccountAddress = (
  dispatch: Dispatch,
  addressId: string | undefined,
  address: CorlaAddress,
): Promise<void> =>
  changeAddresses(dispatch, {
    types: accountActions.editSavedAddress,
    name: 'editSavedAddress',
    addressId,
    run: async () => {
      const id = addressId || address.id;
      if (!id) throw new Error('Cannot edit unspecified address');
      await change<unknown>(
        dispatch,
        (account) =>
          account.customerAddressUpdate({
            address: mapCorlaAddressToCustomerAddressInput(address),
            addressId: id,
            // The shop refuses to take this from an address, which may have become the default one elsewhere.
            defaultAddress: address.preferred || undefined,
          }),
        (addresses) =>
          addresses.find(
            (saved) => saved.id === id && isSavedAs(saved, address) && hasPhoneOf(saved, address),
          ),
      );
    },
  });

export const deleteSavedAddress = (dispatch: Dispatch, addressId: string): Promise<void> =>
  changeAddresses(dispatch, {
    types: accountActions.deleteSavedAddress,
    name: 'deleteSavedAddress',
    addressId,
    run: () =>
      change<unknown>(
        dispatch,
        (account) => account.customerAddressDelete({ addressId }),
        (addresses) => (addresses.some(({ id }) => id === addressId) ? undefined : addresses),
        true,
      ),
  });

export const updatePreferredAccountAddress = (
  dispatch: Dispatch,
  addressId: string | undefined,
  addresses: readonly CorlaAddress[] = [],
): Promise<void> =>
  changeAddresses(dispatch, {
    types: accountActions.updatePreferredAddress,
    name: 'updatePreferredAccountAddress',
    addressId,
    run: async () => {
      if (!addressId) throw new Error('Cannot set preferred address without an ID');
      const isPreferred = ({ id, preferred }: CorlaAddress) => preferred && id === addressId;
      if (addresses.some(isPreferred)) return;
      await change<unknown>(
        dispatch,
        (account) => account.customerDefaultAddressUpdate({ addressId }),
        (saved) => saved.find(isPreferred),
      );
    },
  });
