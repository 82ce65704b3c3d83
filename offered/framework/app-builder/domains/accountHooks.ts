import type { AsyncStatus } from '@framework/app-builder/store/asyncState';
import { findRecord } from '@framework/app-builder/store/records';
import { useOnReconnect } from '@framework/app-builder/zones/shared/useOnReconnect';
import { useEffect, useEffectEvent } from 'react';
import { useDomainStore, useInstances } from './store';

const NO_ACCOUNT = { actions: undefined, data: undefined, status: 'failure' } as const;
const NO_LIST = { actions: undefined, data: [], status: 'failure' } as const;

type CustomerDataKind = 'account' | 'addresses' | 'orders' | 'paymentMethods';

/**
 * Fetches data of the customer when the first component that shows it mounts, and retries after a failure once the
 * device is online. Data that the source does not support stays idle.
 */
function useFirstFetch(kind: CustomerDataKind, instanceId: string | undefined, fetch: () => void) {
  const store = useDomainStore();
  const fetchIf = (expectedStatus: AsyncStatus) => {
    // Another component that mounted at the same time may have started the request already.
    const customer = findRecord(store.getState().account, instanceId);
    if (customer?.source[kind] && customer[kind].status === expectedStatus) fetch();
  };
  const fetchFirst = useEffectEvent(() => fetchIf('idle'));
  useEffect(() => fetchFirst(), []);
  useOnReconnect(() => fetchIf('failure'));
}

export function useAccountInstance(instanceId?: string) {
  const instance = findRecord(useInstances('account'), instanceId);
  useFirstFetch('account', instanceId, () => instance?.actions.account.fetch());
  if (!instance) return NO_ACCOUNT;
  const { payload, status } = instance.account;
  return { actions: instance.actions.account, data: payload, instanceId: instance.instanceId, status };
}

function useCustomerList<K extends Exclude<CustomerDataKind, 'account'>>(kind: K, instanceId?: string) {
  const instance = findRecord(useInstances('account'), instanceId);
  useFirstFetch(kind, instanceId, () => instance?.actions[kind].fetchMany({ page: 0 }));
  if (!instance) return NO_LIST;
  const { payload, status } = instance[kind];
  return { actions: instance.actions[kind], data: payload, status };
}

export const useAccountAddressesInstance = (instanceId?: string) => useCustomerList('addresses', instanceId);
export const useAccountOrdersInstance = (instanceId?: string) => useCustomerList('orders', instanceId);
export const useAccountPaymentMethodsInstance = (instanceId?: string) =>
  useCustomerList('paymentMethods', instanceId);
