import type { AsyncStatus } from '@framework/app-builder/async/asyncState';
import { type EntityState, selectAllEntities } from '@framework/app-builder/store/entities';
import { useGlobalStore } from '@framework/app-builder/store/hooks';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { useEffect, useEffectEvent } from 'react';
import { type OptionalId, selectInstances, useFacade } from '../domain/domainHooks';
import { getDefaultedEntity } from '../domain/entityStates';
import { type Dispatch, dispatchers } from '../domain/recordActions';
import type { AccountInstanceState } from './accountDomain';
import type { Collection } from './collection';
import type { DataSourceState } from './dataSource';

const createRecordFacade = (dispatch: Dispatch, { account, instanceId }: AccountInstanceState) => {
  const { destroy, fetch, logout, ...actions } = dispatchers(dispatch, account.actionCreators);
  return {
    actions: { ...actions, destroy: () => destroy({}), fetch: () => fetch({}), logout: () => logout({}) },
    data: account.data.payload,
    instanceId,
    status: account.data.status,
  };
};

const elementsOf = <E>(collection: Collection<E>): readonly E[] =>
  selectAllEntities(collection).map(({ item }) => item.payload);

const createCollectionFacade = <Actions, E>(
  dispatch: Dispatch,
  { actionCreators, data }: DataSourceState<Actions, Collection<E>>,
) => ({
  actions: dispatchers(dispatch, actionCreators),
  data: elementsOf(data.payload),
  status: data.status,
});

const NO_ACCOUNT = { actions: undefined, data: undefined, status: 'failure' } as const;
const NO_COLLECTION = { actions: undefined, data: [], status: 'failure' } as const;

function createDomainFacade(dispatch: Dispatch, instances: EntityState<AccountInstanceState>) {
  const collectionGetter =
    <Actions, E>(select: (instance: AccountInstanceState) => DataSourceState<Actions, Collection<E>>) =>
    (instanceId?: OptionalId) => {
      const instance = getDefaultedEntity(instanceId)(instances);
      return instance ? createCollectionFacade(dispatch, select(instance)) : NO_COLLECTION;
    };
  return {
    getAccountInstance(instanceId?: OptionalId) {
      const instance = getDefaultedEntity(instanceId)(instances);
      return instance ? createRecordFacade(dispatch, instance) : NO_ACCOUNT;
    },
    getAccountAddressesInstance: collectionGetter(({ addresses }) => addresses),
    getAccountOrdersInstance: collectionGetter(({ orders }) => orders),
    getAccountPaymentMethodsInstance: collectionGetter(({ paymentMethods }) => paymentMethods),
  };
}

export const useAccountFacade = () => useFacade('account', createDomainFacade);

type CustomerDataKind = 'account' | 'addresses' | 'orders' | 'paymentMethods';

/**
 * Fetches data of the customer when the first component that shows it mounts, and retries after a failure once the
 * device is online. Data that the source does not support stays idle.
 */
function useFirstFetch(kind: CustomerDataKind, instanceId: OptionalId | undefined, fetch: () => void) {
  const store = useGlobalStore();
  const fetchIf = (expectedStatus: AsyncStatus) => {
    // Another component that mounted at the same time may have started the request already.
    const instances = selectInstances<AccountInstanceState>(store.state, 'account');
    const customer = getDefaultedEntity(instanceId)(instances);
    if (customer?.instance[kind] && customer[kind].data.status === expectedStatus) fetch();
  };
  const fetchFirst = useEffectEvent(() => fetchIf('idle'));
  useEffect(() => fetchFirst(), []);
  useOnReconnect(() => fetchIf('failure'));
}

export function useAccountInstance(instanceId?: OptionalId) {
  const account = useAccountFacade().getAccountInstance(instanceId);
  useFirstFetch('account', instanceId, () => account.actions?.fetch());
  return account;
}

export function useAccountAddressesInstance(instanceId?: OptionalId) {
  const addresses = useAccountFacade().getAccountAddressesInstance(instanceId);
  useFirstFetch('addresses', instanceId, () => addresses.actions?.fetchMany({ page: 0 }));
  return addresses;
}

export function useAccountOrdersInstance(instanceId?: OptionalId) {
  const orders = useAccountFacade().getAccountOrdersInstance(instanceId);
  useFirstFetch('orders', instanceId, () => orders.actions?.fetchMany({ page: 0 }));
  return orders;
}

export function useAccountPaymentMethodsInstance(instanceId?: OptionalId) {
  const paymentMethods = useAccountFacade().getAccountPaymentMethodsInstance(instanceId);
  useFirstFetch('paymentMethods', instanceId, () => paymentMethods.actions?.fetchMany({ page: 0 }));
  return paymentMethods;
}
