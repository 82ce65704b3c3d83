import {
  type AsyncState,
  loadInto,
  type Operation,
  operation,
} from '@framework/app-builder/store/asyncState';
import { field, type Stateful, update } from '@framework/app-builder/store/records';
import { hasOperation } from '@offered/framework/app-builder/hasOperation';
import type { CommerceAccount } from '@offered/framework/commerce-integration/account/CommerceAccount';
import type { CommerceAddress } from '@offered/framework/commerce-integration/addresses/CommerceAddress';
import type { CommerceOrder } from '@offered/framework/commerce-integration/orders/CommerceOrder';
import type {
  AccountImplementation,
  AccountSource,
  AddressesSource,
  OrdersSource,
  PaymentMethod,
  PaymentMethodsSource,
} from './AccountImplementation';
import { joinById } from './joinById';

type Account = Partial<CommerceAccount> | undefined;
type Identified = { readonly id: string };
type List<R> = AsyncState<readonly R[]>;

type InstanceState = {
  readonly account: AsyncState<Account>;
  readonly addresses: List<CommerceAddress>;
  readonly orders: List<CommerceOrder>;
  readonly paymentMethods: List<PaymentMethod>;
};

const EMPTY = { status: 'idle', payload: [] } as const;
const EMPTY_LISTS = { addresses: EMPTY, orders: EMPTY, paymentMethods: EMPTY };

/** Creates an operation that adds the records of its response to a list. They replace those with the same ids. */
const addTo = <R extends Identified, I>(
  list: Stateful<List<R>>,
  call: (input: I) => readonly R[] | Promise<readonly R[]>,
) => operation(list, { call, toPayload: (added, current) => joinById(current, added) });

/** Creates an operation that removes the record with the id in its response from a list. */
const removeFrom = <R extends Identified, I>(
  list: Stateful<List<R>>,
  call: (input: I) => Identified | Promise<Identified>,
) => operation(list, { call, toPayload: ({ id }, current) => current.filter((record) => record.id !== id) });

/** Replaces the operations that a source does not support. They do nothing: the customer stays signed in or out. */
const onlySupported = <O extends Readonly<Record<string, Operation<never>>>>(
  source: unknown,
  operations: O,
) =>
  Object.fromEntries(
    Object.entries(operations).map(([name, call]) => [
      name,
      hasOperation(source, name) ? call : Object.assign(() => {}, { cancel() {} }),
    ]),
  ) as O;

/** Creates the data of the customer, and the operations on it. */
export function createAccountInstance(
  source: AccountImplementation,
  instanceId: string,
  instance: Stateful<InstanceState>,
) {
  const initialState: InstanceState = { account: { status: 'idle', payload: undefined }, ...EMPTY_LISTS };
  const account = field(instance, 'account');
  const addresses = field(instance, 'addresses');
  const orders = field(instance, 'orders');
  const paymentMethods = field(instance, 'paymentMethods');

  const keepAccount = (_response: unknown, current: Account) => current;
  /** The operations for the current customer. */
  const operations = {
    account: onlySupported(source.account, {
      create: loadInto(account, (...input: Parameters<AccountSource['create']>) =>
        source.account.create(...input),
      ),
      fetch: loadInto(account, () => source.account.fetch()),
      update: loadInto(account, (...input: Parameters<AccountSource['update']>) =>
        source.account.update(...input),
      ),
      resetPassword: operation(account, {
        call: (input: { email: string }) => source.account.resetPassword(input),
        toPayload: keepAccount,
      }),
      updatePassword: operation(account, {
        call: (input: { password: string }) => source.account.updatePassword(input),
        toPayload: keepAccount,
      }),
    }),
    addresses: {
      create: addTo(addresses, async (...input: Parameters<AddressesSource['create']>) => [
        await source.addresses.create(...input),
      ]),
      destroy: removeFrom(addresses, async (address: Identified) => {
        await source.addresses.destroy(address);
        return address;
      }),
      fetchMany: addTo(addresses, (...query: Parameters<AddressesSource['fetchMany']>) =>
        source.addresses.fetchMany(...query),
      ),
      update: addTo(addresses, async (...input: Parameters<AddressesSource['update']>) => [
        await source.addresses.update(...input),
      ]),
    },
    orders: {
      fetch: addTo(orders, async (order: Identified) => [await source.orders.fetch(order)]),
      fetchMany: addTo(orders, (...query: Parameters<OrdersSource['fetchMany']>) =>
        source.orders.fetchMany(...query),
      ),
    },
    paymentMethods: {
      create: addTo(paymentMethods, async (input: unknown) => [await source.paymentMethods.create(input)]),
      destroy: removeFrom(paymentMethods, (input: unknown) => source.paymentMethods.destroy(input)),
      fetchMany: addTo(paymentMethods, (...query: Parameters<PaymentMethodsSource['fetchMany']>) =>
        source.paymentMethods.fetchMany(...query),
      ),
    },
  };

  /** Removes the data of a customer who has signed out or been replaced, and ignores the responses still to come. */
  function forgetCustomer() {
    for (const group of Object.values(operations)) {
      for (const { cancel } of Object.values<Operation<never>>(group)) cancel();
    }
    update(instance, EMPTY_LISTS);
  }
  const endSession = (call: () => ReturnType<AccountSource['logout']>) =>
    operation(account, {
      call,
      toPayload: ({ wasSuccess }, current) => (wasSuccess ? undefined : current),
      onSuccess: ({ wasSuccess }) => wasSuccess && forgetCustomer(),
    });
  const sessionOperations = onlySupported(source.account, {
    destroy: endSession(() => source.account.destroy()),
    login: operation(account, {
      call: (...input: Parameters<AccountSource['login']>) => source.account.login(...input),
      toPayload: () => undefined,
      onSuccess({ wasSuccess }) {
        if (!wasSuccess) return;
        // The visible data may belong to another customer who has not signed out.
        forgetCustomer();
        operations.account.fetch();
      },
    }),
    logout: endSession(() => source.account.logout()),
  });

  return {
    ...initialState,
    instanceId,
    source,
    actions: { ...operations, account: { ...operations.account, ...sessionOperations } },
  };
}
