import { combineReducers } from 'redux';
import type { Action } from '@/core/store/actionTypes';
import { initialFlags } from '@/core/store/flags';
import { accountActions } from './slices/accountActions';
import { cartActions } from './slices/cartActions';
import { loyaltyActions } from './slices/loyaltyActions';
import { type RootState, reducers } from './store';

const reduce = combineReducers(reducers);

/** Runs the actions on the app's initial state. */
const run = (...actions: Action[]): RootState =>
  actions.reduce<RootState>(reduce, reduce(undefined, { type: '' }));

const ada = { id: '1', firstName: 'Ada', lastName: 'Lovelace', emailAddress: { emailAddress: 'a@b.c' } };
const bag = { id: 'bag', itemCount: 2 };
const error = new Error('refused');
const { fetchAccount, updateCustomerProfile, updateEmailMarketingSubscription, logout } = accountActions;

test.each<[string, keyof RootState, Action[], object]>([
  [
    'the customer stays while the account is refetched',
    'account',
    [{ type: fetchAccount.done, value: ada }, { type: fetchAccount.start }],
    { data: { loading: true, value: ada } },
  ],
  [
    'a response is merged into the previous customer',
    'account',
    [
      { type: fetchAccount.done, value: ada },
      { type: fetchAccount.done, value: { id: '1', firstName: 'Augusta' } },
    ],
    { data: { loading: false, value: { ...ada, firstName: 'Augusta' } } },
  ],
  [
    'the customer stays after a failed profile update',
    'account',
    [
      { type: fetchAccount.done, value: ada },
      { type: updateCustomerProfile.start },
      { type: updateCustomerProfile.fail, error },
    ],
    { data: { loading: false, error, value: ada } },
  ],
  [
    'unsubscribing only changes the e-mail address',
    'account',
    [
      { type: fetchAccount.done, value: ada },
      { type: updateEmailMarketingSubscription.start },
      { type: updateEmailMarketingSubscription.done, value: { emailAddress: undefined } },
    ],
    { data: { loading: false, value: { ...ada, emailAddress: undefined } } },
  ],
  [
    'subscribing to e-mails without a customer does not create one',
    'account',
    [{ type: updateEmailMarketingSubscription.done, value: { emailAddress: {} } }],
    { data: { loading: false } },
  ],
  [
    'the bag stays when it cannot be refetched',
    'cart',
    [
      { type: cartActions.get.done, value: bag },
      { type: cartActions.get.start },
      { type: cartActions.get.fail, error },
    ],
    { data: { loading: false, error, value: bag } },
  ],
  [
    'a destroyed bag is removed',
    'cart',
    [
      { type: cartActions.get.done, value: bag },
      { type: cartActions.destroy.start },
      { type: cartActions.destroy.done },
    ],
    { data: { loading: false } },
  ],
  [
    'an unknown flag is ignored',
    'flags',
    [{ type: 'FLAGS_SET_unknownKey', key: 'unknownKey', value: 1 }],
    initialFlags,
  ],
])('%s', (_name, slice, actions, expected) => {
  expect(run(...actions)[slice]).toEqual({ ...run()[slice], ...expected });
});

test("signing out resets the customer's state, but not the device's", () => {
  const setFlag = (key: string, value: unknown) => ({ type: `FLAGS_SET_${key}`, key, value });
  const device = { hasPassedStartGate: true, locale: 'JP', remoteConfig: {} };
  const state = run(
    { type: fetchAccount.done, value: ada },
    { type: cartActions.get.done, value: bag },
    { type: loyaltyActions.setSmsMarketingOverride, key: 'smsMarketingOverride', value: true },
    ...Object.entries({ ...device, activeIconId: '3', lastZoneInfo: {} }).map(([key, value]) =>
      setFlag(key, value),
    ),
    { type: logout.start },
    { type: logout.done },
  );
  const initial = run();
  expect(state).toEqual({
    ...initial,
    cart: { ...initial.cart, data: { loading: false, value: bag } },
    flags: { ...initialFlags, ...device },
  });
});
