import { runExclusive } from '@framework/storage/runExclusive';
import { UnclearAnswer } from '@/commerce/customer-account/CustomerAccountError';
import { openCustomerAccount } from '@/commerce/customer-account/openCustomerAccount';
import { confirmChange } from '@/core/changes/confirmChange';
import { isOutcomeUnknown } from '@/core/changes/isOutcomeUnknown';
import { Refusal } from '@/core/changes/Refusal';
import type { AsyncActionTypes, Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction, throwingAsyncAction } from '@/core/store/asyncActions';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';
import { accountActions } from '@/state/slices/accountActions';
import {
  hasPhoneOf,
  isSavedAs,
  mapCorlaAddressToCustomerAddressInput,
  mapCustomerAccountAddressToCorlaAddress,
  toAddressRefusal,
} from './addressMapping';

/** The customer's address book. A failure shows in the store; that of a change also reaches whoever asked for it. */

async function readAddresses(): Promise<CorlaAddress[]> {
  const { customer } = await (await openCustomerAccount()).fetchSavedAddresses();
  return customer.addresses.nodes
    .filter(({ id }) => id)
    .map((address) => mapCustomerAccountAddressToCorlaAddress(address, customer.defaultAddress?.id));
}

export async function fetchSavedAddresses(dispatch: Dispatch): Promise<void> {
  await awaitableAsyncAction(
    readAddresses(),
    accountActions.fetchSavedAddresses,
    dispatch,
    'fetchSavedAddresses',
  );
}

type Account = Awaited<ReturnType<typeof openCustomerAccount>>;

const explain = (error: unknown): never => {
  throw error instanceof Refusal ? toAddressRefusal(error) : error;
};

const BOOK = 'address book';

/**
 * One change at a time, in the order in which they were asked for: the default address is the one that was chosen last.
 * When the answer to a change is lost, the address book tells whether it was made.
 */
async function change<T>(
  send: (account: Account) => Promise<T>,
  findOutcome: (addresses: readonly CorlaAddress[]) => T | undefined,
  addition?: string,
): Promise<T> {
  const account = await openCustomerAccount();
  return runExclusive(BOOK, () =>
    confirmChange({
      addition,
      change: () => send(account).catch(explain),
      read: async () => findOutcome(await readAddresses()),
      isUnknown: (error) => error instanceof UnclearAnswer || isOutcomeUnknown(error),
      setting: BOOK,
    }),
  );
}

const createAddress = (address: CorlaAddress): Promise<CorlaAddress> =>
  change(
    async (account) => {
      const { customerAddress } = await account.customerAddressCreate({
        address: mapCorlaAddressToCustomerAddressInput(address),
        defaultAddress: address.preferred ?? false,
      });
      if (!customerAddress?.id) throw new Error('Unable to create customer address.');
      return mapCustomerAccountAddressToCorlaAddress(
        customerAddress,
        address.preferred ? customerAddress.id : undefined,
      );
    },
    (addresses) => addresses.find((saved) => isSavedAs(saved, address)),
    `address ${JSON.stringify(address)}`,
  );

export const saveCustomerAddress = (dispatch: Dispatch, address: CorlaAddress): Promise<CorlaAddress> =>
  throwingAsyncAction(
    createAddress(address),
    accountActions.addSavedAddress,
    dispatch,
    'saveCustomerAddress',
    { address },
  );

type Change = {
  types: AsyncActionTypes<void>;
  name: string;
  addressId?: string;
  run: () => Promise<unknown>;
};

/** The service answers with one address at most, so the list is read anew after each change. */
async function changeAddresses(dispatch: Dispatch, { addressId, name, run, types }: Change): Promise<void> {
  const made = run().then(() => {});
  await throwingAsyncAction(made, types, dispatch, name, { addressId });
  await fetchSavedAddresses(dispatch);
}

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
        (account) =>
          account.customerAddressUpdate({
            address: mapCorlaAddressToCustomerAddressInput(address),
            addressId: id,
            defaultAddress: address.preferred,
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
        (account) => account.customerAddressDelete({ addressId }),
        (addresses) => (addresses.some(({ id }) => id === addressId) ? undefined : addresses),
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
        (account) => account.customerDefaultAddressUpdate({ addressId }),
        (saved) => saved.find(isPreferred),
      );
    },
  });
