import { actionTypeGenerator } from './actionTypes';
import type { APIResult } from './apiResult';
import { errorAPIResult, loadingAPIResult, successAPIResult } from './apiResult';
import { mapReducersArray } from './asyncReducers';
import { mappedAsyncReducer } from './mappedReducers';
import { asyncKeylessReducer } from './reducers';

type State = { prices: Record<string, APIResult<number>> };

const { async } = actionTypeGenerator('SHOP');
const price = async('PRICE');
const logout = async('LOGOUT');
const initial: State = { prices: {} };

const reduce = mapReducersArray<State>(
  [mappedAsyncReducer(price, 'prices'), asyncKeylessReducer(logout, { success: () => initial })],
  initial,
);

test('results are stored by id, and an action without a field changes nothing by default', () => {
  const error = new Error('Refused');
  const actions = [
    { type: price.start, id: 'p1' },
    { type: price.done, id: 'p2', value: 5 },
    { type: price.fail, id: 'p3', error },
    { type: price.done, id: 'p1' },
    { type: logout.start },
  ];
  const state = actions.reduce(reduce, initial);
  expect(state).toEqual({
    prices: { p1: loadingAPIResult(), p2: successAPIResult(5), p3: errorAPIResult(error) },
  });
  expect(reduce(state, { type: logout.done })).toBe(initial);
});
