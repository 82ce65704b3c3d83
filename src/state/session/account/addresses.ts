import type { CorlaAddress } from '@/commerce/records/CorlaAddress';
import { logError } from '@/core/logging/console';
import type { AsyncActionTypes, Dispatch } from '@/core/store/actionTypes';
import { awaitableAsyncAction } from '@/core/store/asyncActions';
import { createLoggedDispatch } from '@/core/store/loggedDispatch';
import { forCustomer } from '@/state/session/signOut/forCustomer';
import { accountActions } from '@/state/slices/accountActions';
import {
  mapCorlaAddressToCustomerAddressInput,
  mapCustomerAccountAddressToCorlaAddress,
} from './addressMapping';
import { openCustomerAccount } from './openCustomerAccount';

/** The customer's address book. A failure shows in the store; none reaches the caller. */

async function readAddresses(): Promise<CorlaAddress[]> {
  const { customer } = await (await openCustomerAccount()).fetchSavedAddresses();
  return customer.addresses.nodes
    .filter(({ id }) => id)
    .map((address) => mapCustomerAccountAddressToCorlaAddress(address, customer.defaultAddress?.id));
}

export async function fetchSavedAddresses(dispatch: Dispatch): Promise<void> {
  await forCustomer(dispatch, (tell) =>
    awaitableAsyncAction(readAddresses(), accountActions.fetchSavedAddresses, tell, 'fetchSavedAddresses'),
  );
}

async function createAddress(address: CorlaAddress): Promise<CorlaAddress> {
  const { customerAddress } = await (await openCustomerAccount()).customerAddressCreate({
    address: mapCorlaAddressToCustomerAddressInput(address),
    defaultAddress: address.preferred ?? false,
  });
  if (!customerAddress?.id) throw new Error('Unable to create customer address.');
  return mapCustomerAccountAddressToCorlaAddress(
    customerAddress,
    address.preferred ? customerAddress.id : undefined,
  );
}

export async function saveCustomerAddress(dispatch: Dispatch, address: CorlaAddress): Promise<void> {
  await forCustomer(dispatch, (tell) =>
    awaitableAsyncAction(
      createAddress(address),
      accountActions.addSavedAddress,
      tell,
      'saveCustomerAddress',
      {
        address,
      },
    ),
  );
}

type Change = { types: AsyncActionTypes; name: string; addressId?: string; run: () => Promise<unknown> };

/** The service answers with one address at most, so the list is read anew after each change. */
async function changeAddresses(dispatch: Dispatch, { addressId, name, run, types }: Change): Promise<void> {
  await forCustomer(dispatch, async (tell) => {
    const { done, error: fail, start } = createLoggedDispatch(tell, types, name);
    start({ addressId });
    try {
      await run();
      done();
      await fetchSavedAddresses(tell);
    } catch (error) {
      fail(error);
      logError(error);
    }
  });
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
      await (await openCustomerAccount()).customerAddressUpdate({
        address: mapCorlaAddressToCustomerAddressInput(address),
        addressId: id,
        defaultAddress: address.preferred,
      });
    },
  });

export const deleteSavedAddress = (dispatch: Dispatch, addressId: string): Promise<void> =>
  changeAddresses(dispatch, {
    types: accountActions.deleteSavedAddress,
    name: 'deleteSavedAddress',
    addressId,
    run: async () => (await openCustomerAccount()).customerAddressDelete({ addressId }),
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
      if (addresses.find(({ preferred }) => preferred)?.id === addressId) return;
      await (await openCustomerAccount()).customerDefaultAddressUpdate({ addressId });
    },
  });
