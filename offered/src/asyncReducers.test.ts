import { type Action, actionTypeGenerator } from './actionTypes';
import type { APIResult } from './apiResult';
import { emptyAPIResult, errorAPIResult, loadingAPIResult, successAPIResult } from './apiResult';
import {
  asyncReducer,
  keyValueReducer,
  mapReducersArray,
  persistentError,
  persistentLoading,
  resetMultiAsyncReducer,
} from './asyncReducers';

type State = {
  cart: APIResult<string>;
  account: APIResult<string>;
  status: string;
};

const { async, value } = actionTypeGenerator('SHOP');
const fetch = async('FETCH');
const update = async('UPDATE');
const logout = async('LOGOUT');
const SET = value('SET');

const initial: State = {
  cart: successAPIResult('a'),
  account: successAPIResult('b'),
  status: 'unknown',
};
const deepFreeze = <T extends object>(record: T): T => {
  for (const member of Object.values(record)) if (typeof member === 'object' && member) deepFreeze(member);
  return Object.freeze(record);
};

const reduce = mapReducersArray<State>(
  [
    ['SHOP_SET', () => initial],
    keyValueReducer(SET),
    asyncReducer(fetch, 'cart'),
    asyncReducer(update, 'cart', {
      loading: persistentLoading('cart', 'account'),
      success: (state, { value: suffix }: Action<string>) => ({
        ...state,
        cart: successAPIResult(`${state.cart.value}${suffix}`),
      }),
      error: persistentError('cart'),
    }),
    [logout.done, resetMultiAsyncReducer('cart', 'account')],
  ],
  deepFreeze(initial),
);

const error = new Error('Refused');

test.each<[string, Action[], Partial<State>]>([
  ['a start clears the value', [{ type: fetch.start }], { cart: loadingAPIResult() }],
  ['a result replaces the value', [{ type: fetch.done, value: 'c' }], { cart: successAPIResult('c') }],
  [
    'null is a result',
    [{ type: fetch.done, value: null }],
    { cart: { loading: false, value: null } } as object,
  ],
  [
    'a "done" action without a value leaves the field loading',
    [{ type: fetch.start }, { type: fetch.done }],
    { cart: loadingAPIResult() },
  ],
  ['a failure replaces the value', [{ type: fetch.fail, error }], { cart: errorAPIResult(error) }],
  ['a failure without an error changes nothing', [{ type: fetch.fail }], {}],
  [
    'a persistent start keeps the values',
    [{ type: update.start }],
    { cart: { loading: true, value: 'a' }, account: { loading: true, value: 'b' } },
  ],
  [
    'a persistent failure keeps the value',
    [{ type: update.fail, error }],
    { cart: { loading: false, error, value: 'a' } },
  ],
  [
    'a success reducer can combine the value with the state',
    [{ type: update.done, value: 'z' }],
    { cart: successAPIResult('az') },
  ],
  [
    'several fields are reset together',
    [{ type: logout.done }],
    { cart: emptyAPIResult(), account: emptyAPIResult() },
  ],
  [
    'the last reducer for an action type counts',
    [{ type: SET, key: 'status', value: 'known' }],
    { status: 'known' },
  ],
])('%s', (_rule, actions, changes) => {
  expect(actions.reduce(reduce, undefined)).toEqual({ ...initial, ...changes });
});

test('an unknown action does not change the state', () => {
  expect(reduce(undefined, { type: 'constructor' })).toBe(initial);
});
