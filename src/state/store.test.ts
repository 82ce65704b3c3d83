import { combineReducers } from 'redux';
import { initialFlags } from '@/core/store/flags';
import { type Action, type RootState, reducers } from './store';

const reduce = combineReducers(reducers);

/** Runs the actions on the app's initial state. */
const run = (...actions: Action[]): RootState =>
  actions.reduce<RootState>(reduce, reduce(undefined, { type: 'account/cleared' }));

const ada = { id: '1', firstName: 'Ada', lastName: 'Lovelace', emailAddress: { emailAddress: 'a@b.c' } };
const bag = { id: 'bag', items: [], itemCount: 2 };
const error = new Error('refused');

test.each<[string, keyof RootState, Action[], object]>([
  [
    'a response is merged into the previous customer, and clears the error',
    'account',
    [
      { type: 'account/loaded', customer: ada },
      { type: 'account/failed', error },
      { type: 'account/loaded', customer: { id: '1', firstName: 'Augusta' } },
    ],
    { customer: { ...ada, firstName: 'Augusta' } },
  ],
  [
    'the customer stays after a failed change',
    'account',
    [
      { type: 'account/loaded', customer: ada },
      { type: 'account/failed', error },
    ],
    { error, customer: ada },
  ],
  [
    'a change without a customer does not create one',
    'account',
    [{ type: 'account/changed', changes: { emailAddress: {} } }],
    {},
  ],
  [
    'the stored customer does not replace the current one',
    'account',
    [
      { type: 'account/loaded', customer: ada },
      { type: 'account/restored', customer: { id: '1' } },
    ],
    { customer: ada },
  ],
  [
    'the bag stays when it cannot be refetched',
    'cart',
    [{ type: 'cart/loaded', cart: bag }, { type: 'cart/loadStarted' }, { type: 'cart/loadFailed', error }],
    { data: { loading: false, error, value: bag } },
  ],
  [
    'a failed change of the bag does not hide that it could not be loaded',
    'cart',
    [{ type: 'cart/loadFailed', error }, { type: 'cart/changeStarted' }, { type: 'cart/changeEnded' }],
    { data: { loading: false, error } },
  ],
])('%s', (_name, slice, actions, expected) => {
  expect(run(...actions)[slice]).toEqual({ ...run()[slice], ...expected });
});

test("signing out resets the customer's state, but not the device's", () => {
  const device = {
    hasPassedStartGate: true,
    remoteConfig: { ...initialFlags.remoteConfig, mutex_enabled: true },
  };
  const state = run(
    { type: 'account/loaded', customer: ada },
    { type: 'cart/loaded', cart: bag },
    { type: 'flags/changed', changes: { ...device, activeIconId: '3', lastZoneInfo: {} } },
    { type: 'auth/signedOut' },
  );
  const initial = run();
  expect(state).toEqual({
    ...initial,
    auth: { status: 'unauthenticated' },
    cart: { ...initial.cart, data: { loading: false, value: bag } },
    flags: { ...initialFlags, ...device },
  });
});
