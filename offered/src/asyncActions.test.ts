import { actionTypeGenerator } from './actionTypes';
import { asyncAction, asyncGraphQLAction } from './asyncActions';

const types = actionTypeGenerator('CART').async('ADD');
const started = { type: types.start };
const failedWith = (message: string) => ({
  type: types.fail,
  error: expect.objectContaining({ message }),
});

test.each([
  ['a result', asyncAction, async () => 1, { type: types.done, value: 1 }],
  ['a failure', asyncAction, () => Promise.reject(new Error('Refused')), failedWith('Refused')],
  ['a response', asyncGraphQLAction, async () => 'a', { type: types.done, value: 'a' }],
  ['a missing response', asyncGraphQLAction, async () => null, failedWith('add: Network Error')],
])('work in the background dispatches %s', async (_name, run, work: () => Promise<unknown>, outcome) => {
  const dispatch = jest.fn();
  expect(run(work(), types, dispatch, 'add')).toBeUndefined();
  await new Promise(setImmediate);
  expect(dispatch.mock.calls).toEqual([[started], [outcome]]);
});

test('asyncAction throws without a promise', () => {
  const dispatch = jest.fn();
  expect(() => asyncAction(undefined, types, dispatch, 'add')).toThrow('Invalid promise.');
  expect(dispatch.mock.calls).toEqual([[started]]);
});
