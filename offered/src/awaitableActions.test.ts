import { recordedCalls } from '@platform/vendors/recordedCalls';
import { type Action, type AsyncActionTypes, actionTypeGenerator, type Dispatch } from './actionTypes';
import {
  awaitableAsyncAction,
  awaitableAsyncActionWithError,
  awaitableAsyncGraphQLAction,
} from './awaitableActions';

const types = actionTypeGenerator('CART').async('ADD');

type ActionArgs = [AsyncActionTypes<unknown>, Dispatch, string, { size: string }];
type Run = (...actionArgs: ActionArgs) => unknown;

const rejectWork = async () => {
  throw new Error('Refused');
};

const started = { type: 'CART_ADD_START', value: { size: 'M' } };
const doneWith = (value: unknown) => ({ type: 'CART_ADD_DONE', value });
const failedWith = (message: string) => ({
  type: 'CART_ADD_FAIL',
  error: expect.objectContaining({ message }),
});
// biome-ignore lint/suspicious/noThenProperty: looks like a promise, but isn't one.
const thenable = { then: () => undefined };

test.each<[string, Run, Action, unknown]>([
  [
    'awaitableAsyncAction',
    (...actionArgs) => awaitableAsyncAction(Promise.resolve(null), ...actionArgs),
    doneWith(null),
    null,
  ],
  [
    'awaitableAsyncAction without a result',
    (...actionArgs) => awaitableAsyncAction(Promise.resolve(), ...actionArgs),
    { type: 'CART_ADD_DONE' },
    undefined,
  ],
  [
    'awaitableAsyncAction that fails',
    (...actionArgs) => awaitableAsyncAction(rejectWork(), ...actionArgs),
    failedWith('Refused'),
    undefined,
  ],
  [
    'awaitableAsyncActionWithError',
    (...actionArgs) => awaitableAsyncActionWithError(thenable, ...actionArgs),
    doneWith(thenable),
    { data: thenable },
  ],
  [
    'awaitableAsyncActionWithError that fails',
    (...actionArgs) => awaitableAsyncActionWithError(rejectWork(), ...actionArgs),
    failedWith('Refused'),
    { error: new Error('Refused') },
  ],
  [
    'awaitableAsyncGraphQLAction',
    (...actionArgs) => awaitableAsyncGraphQLAction(Promise.resolve(''), ...actionArgs),
    failedWith('add: Network Error'),
    undefined,
  ],
])('dispatches and returns the outcome: %s', async (_name, run, outcome, result) => {
  const dispatch = jest.fn();
  recordedCalls.length = 0;
  expect(await run(types, dispatch, 'add', { size: 'M' })).toEqual(result);
  await new Promise(setImmediate);
  expect(dispatch.mock.calls).toEqual([[started], [outcome]]);

  const last = recordedCalls.at(-1)?.args[0];
  if (outcome.type === 'CART_ADD_DONE') {
    expect(last).toMatchObject({ message: 'Done: add', category: 'action.done', type: 'transaction' });
  } else {
    expect(last).toMatchObject({
      tags: { name: 'add', transaction: 'add', type: 'CART_ADD_FAIL' },
      contexts: { data: { actionName: 'add', actionType: 'CART_ADD_FAIL', actionData: { size: 'M' } } },
    });
  }
});

test('with `rethrow`, the failure is dispatched and thrown', async () => {
  const dispatch = jest.fn();
  const result = awaitableAsyncGraphQLAction(rejectWork(), types, dispatch, 'add', undefined, true);
  await expect(result).rejects.toThrow('Refused');
  expect(dispatch).toHaveBeenLastCalledWith(failedWith('Refused'));
});
