import type { AsyncStatus } from '@framework/app-builder/async/asyncState';
import { useGlobalStore, useInstances } from '@framework/app-builder/store/hooks';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { useEffect, useEffectEvent } from 'react';
import { findRecord, type OptionalId } from '../records';

const NO_ACCOUNT = { actions: undefined, data: undefined, status: 'failure' } as const;
const NO_LIST = { actions: undefined, data: [], status: 'failure' } as const;

export function useAccountFacade() {
  const instances = useInstances('account');
  const listGetter =
    <K extends 'addresses' | 'orders' | 'paymentMethods'>(kind: K) =>
    (instanceId?: OptionalId) => {
      const instance = findRecord(instances, instanceId);
      if (!instance) return NO_LIST;
      const { payload, status } = instance[kind];
      return { actions: instance.actions[kind], data: payload, status };
    };
  return {
    getAccountInstance(instanceId?: OptionalId) {
      const instance = findRecord(instances, instanceId);
      if (!instance) return NO_ACCOUNT;
      const { payload, status } = instance.account;
      return { actions: instance.actions.account, data: payload, instanceId: instance.instanceId, status };
    },
    getAccountAddressesInstance: listGetter('addresses'),
    getAccountOrdersInstance: listGetter('orders'),
    getAccountPaymentMethodsInstance: listGetter('paymentMethods'),
  };
}

type CustomerDataKind = 'account' | 'addresses' | 'orders' | 'paymentMethods';

/**
 * Fetches data of the customer when the first component that shows it mounts, and retries after a failure once the
 * device is online. Data that the source does not support stays idle.
 */
function useFirstFetch(kind: CustomerDataKind, instanceId: OptionalId | undefined, fetch: () => void) {
  const store = useGlobalStore();
  const fetchIf = (expectedStatus: AsyncStatus) => {
    // Another component that mounted at the same time may have started the request already.
    const customer = findRecord(store.state.account, instanceId);
    if (customer?.source[kind] && customer[kind].status === expectedStatus) fetch();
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
