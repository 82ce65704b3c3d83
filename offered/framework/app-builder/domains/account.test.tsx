import { findRecord } from '@framework/app-builder/store/records';
import {
  useAccountAddressesInstance,
  useAccountInstance,
  useAccountOrdersInstance,
  useAccountPaymentMethodsInstance,
} from './accountHooks';
import { useInstances } from './store';
import { renderDomainHook } from './testing';

const useAllData = () => ({
  secondStatus: useAccountInstance('shop').status,
  account: useAccountInstance(),
  addresses: useAccountAddressesInstance(),
  orders: useAccountOrdersInstance(),
  paymentMethods: useAccountPaymentMethodsInstance(),
});

/** Reads the account domain without fetching anything. */
const useWithoutFetching = () => findRecord(useInstances('account'));

const LOGIN = { username: 'june@corla.test', password: 'secret' };
const june = { email: LOGIN.username };

/** A source whose calls the test settles. */
function createSource() {
  const pendingCalls: { operation: string; input: unknown; resolve: (response: unknown) => void }[] = [];
  const createOperations = (source: string, ...names: string[]) =>
    Object.fromEntries(
      names.map((name) => [
        name,
        (input: unknown) =>
          new Promise((resolve) => pendingCalls.push({ operation: `${source}.${name}`, input, resolve })),
      ]),
    );
  return {
    source: {
      account: createOperations('account', 'destroy', 'fetch', 'login', 'logout', 'update', 'updatePassword'),
      addresses: createOperations('addresses', 'create', 'destroy', 'fetchMany', 'update'),
      orders: createOperations('orders', 'fetch', 'fetchMany'),
      paymentMethods: createOperations('paymentMethods', 'create', 'destroy', 'fetchMany'),
    },
    listPending: () => pendingCalls.map(({ input, operation }) => [operation, input]),
    respond(operation: string, response: unknown) {
      const [call] = pendingCalls.splice(
        pendingCalls.findIndex((each) => each.operation === operation),
        1,
      );
      call?.resolve(response);
    },
  };
}

test('data that several components show is fetched once', async () => {
  const { respond, listPending, source } = createSource();
  const { runAndWait: run } = await renderDomainHook('account', { shop: source }, useAllData);
  expect(listPending()).toEqual([
    ['account.fetch', undefined],
    ['addresses.fetchMany', { page: 0 }],
    ['orders.fetchMany', { page: 0 }],
    ['paymentMethods.fetchMany', { page: 0 }],
  ]);
  const { account } = await run(() => respond('account.fetch', undefined));
  expect(account).toMatchObject({ status: 'success', data: undefined, instanceId: 'shop' });
  expect(listPending()).toHaveLength(3);
});

test('a login fetches the new customer’s account, and removes the data of the previous customer', async () => {
  const { respond, listPending, source } = createSource();
  const { runAndWait: run } = await renderDomainHook('account', { shop: source }, useWithoutFetching);
  await run((customer) => customer?.actions.addresses.fetchMany({ page: 0 }));
  await run(() => respond('addresses.fetchMany', [{ id: 'home' }]));
  await run((customer) => customer?.actions.account.login(LOGIN));
  expect(listPending()).toEqual([['account.login', LOGIN]]);
  const refused = await run(() => respond('account.login', { wasSuccess: false }));
  expect(refused).toMatchObject({ account: { status: 'success' }, addresses: { payload: [{ id: 'home' }] } });
  expect(listPending()).toEqual([]);
  await run((customer) => customer?.actions.account.login(LOGIN));
  await run(() => respond('account.login', { wasSuccess: true }));
  expect(listPending()).toEqual([['account.fetch', undefined]]);
  const customer = await run(() => respond('account.fetch', june));
  expect(customer).toMatchObject({ account: { payload: june }, addresses: { payload: [] } });
});

test.each(['logout', 'destroy'] as const)(
  'after a %s, the customer’s data is removed, and late responses don’t restore it',
  async (leave) => {
    const { respond, source } = createSource();
    const { runAndWait: run } = await renderDomainHook('account', { shop: source }, useWithoutFetching);
    await run((customer) => {
      customer?.actions.account.fetch();
      customer?.actions.addresses.fetchMany({ page: 0 });
      customer?.actions.orders.fetchMany({ page: 0 });
    });
    await run(() => {
      respond('account.fetch', june);
      respond('addresses.fetchMany', [{ id: 'home' }]);
    });
    await run((customer) => customer?.actions.account[leave]());
    const refused = await run(() => respond(`account.${leave}`, { wasSuccess: false }));
    expect(refused).toMatchObject({ account: { payload: june }, addresses: { payload: [{ id: 'home' }] } });

    await run((customer) => {
      customer?.actions.account.fetch();
      customer?.actions.addresses.create({ address: {} });
      customer?.actions.account[leave]();
    });
    await run(() => respond(`account.${leave}`, { wasSuccess: true }));
    const customer = await run(() => {
      respond('account.fetch', june);
      respond('addresses.create', { id: 'office' });
      respond('orders.fetchMany', [{ id: 'order' }]);
    });
    expect(customer).toMatchObject({
      account: { status: 'success', payload: undefined },
      addresses: { status: 'idle', payload: [] },
      orders: { status: 'idle', payload: [] },
    });
  },
);

test('concurrent operations on a collection don’t undo each other', async () => {
  const { respond, source } = createSource();
  const { runAndWait: run } = await renderDomainHook('account', { shop: source }, useWithoutFetching);
  await run((customer) => customer?.actions.addresses.fetchMany({ page: 0 }));
  await run(() => respond('addresses.fetchMany', [{ id: '1' }, { id: '2' }]));
  await run((customer) => {
    customer?.actions.addresses.destroy({ id: '1' });
    customer?.actions.addresses.fetchMany({ page: 1 });
    customer?.actions.paymentMethods.create({});
  });
  const customer = await run(() => {
    respond('addresses.destroy', undefined);
    respond('addresses.fetchMany', [{ id: '2', city: 'Kyoto' }, { id: '3' }]);
    respond('paymentMethods.create', { id: '7' });
  });
  expect(customer).toMatchObject({
    addresses: { payload: [{ id: '2', city: 'Kyoto' }, { id: '3' }] },
    paymentMethods: { payload: [{ id: '7' }] },
  });
  await run((value) => value?.actions.paymentMethods.destroy({ id: 'another' }));
  const emptied = await run(() => respond('paymentMethods.destroy', { id: '7' }));
  expect(emptied?.paymentMethods.payload).toEqual([]);
});

test('without an instance, there is no data and there are no actions', async () => {
  const { current } = await renderDomainHook('account', {}, useAllData);
  expect(current()).toEqual({
    secondStatus: 'failure',
    account: { status: 'failure' },
    addresses: { status: 'failure', data: [] },
    orders: { status: 'failure', data: [] },
    paymentMethods: { status: 'failure', data: [] },
  });
});
