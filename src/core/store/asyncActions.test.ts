import { recorded } from '@platform/vendors/recorded';
import { type Action, type AsyncActionTypes, actionTypeGenerator, type Dispatch } from './actionTypes';
import {
  asyncAction,
  asyncGraphQLAction,
  asyncGraphQLPaginateOfferAction,
  awaitableAsyncAction,
  awaitableAsyncActionWithError,
  awaitableAsyncGraphQLAction,
} from './asyncActions';

const types = actionTypeGenerator('CART').async('ADD');

type Step = [AsyncActionTypes<unknown>, Dispatch, string, { size: string }];
type Run = (...step: Step) => unknown;

const refuse = async () => {
  throw new Error('Refused');
};

const createPage = (nodes: string[], endCursor?: string) => ({
  customerOffers: {
    edges: nodes.map((node) => ({ node })),
    pageInfo: { hasNextPage: endCursor !== undefined, endCursor },
  },
});

/** A service that responds to each cursor with its page; the first page has the empty cursor. */
const paginate =
  (pages: Record<string, ReturnType<typeof createPage>>): Run =>
  (...step) =>
    asyncGraphQLPaginateOfferAction(async (cursor) => pages[cursor], ...step);

const started = { type: 'CART_ADD_START', value: { size: 'M' } };
const doneWith = (value: unknown) => ({ type: 'CART_ADD_DONE', value });
const failedWith = (message: string) => ({
  type: 'CART_ADD_FAIL',
  error: expect.objectContaining({ message }),
});
// biome-ignore lint/suspicious/noThenProperty: looks like a promise, but is none.
const halfPromise = { then: () => undefined };

test.each<[string, Run, Action, unknown]>([
  ['asyncAction', (...step) => asyncAction(Promise.resolve(1), ...step), doneWith(1), undefined],
  ['asyncAction of a value', (...step) => asyncAction('a', ...step), doneWith('a'), undefined],
  ['asyncAction that fails', (...step) => asyncAction(refuse(), ...step), failedWith('Refused'), undefined],
  [
    'asyncGraphQLAction',
    (...step) => asyncGraphQLAction(Promise.resolve('a'), ...step),
    doneWith('a'),
    undefined,
  ],
  [
    'asyncGraphQLAction without a response',
    (...step) => asyncGraphQLAction(Promise.resolve(null), ...step),
    failedWith('add: Network Error'),
    undefined,
  ],
  [
    'awaitableAsyncAction',
    (...step) => awaitableAsyncAction(Promise.resolve(null), ...step),
    doneWith(null),
    null,
  ],
  [
    'awaitableAsyncAction without a result',
    (...step) => awaitableAsyncAction(Promise.resolve(), ...step),
    { type: 'CART_ADD_DONE' },
    undefined,
  ],
  [
    'awaitableAsyncAction that fails',
    (...step) => awaitableAsyncAction(refuse(), ...step),
    failedWith('Refused'),
    undefined,
  ],
  [
    'awaitableAsyncActionWithError',
    (...step) => awaitableAsyncActionWithError(halfPromise, ...step),
    doneWith(halfPromise),
    { data: halfPromise },
  ],
  [
    'awaitableAsyncActionWithError that fails',
    (...step) => awaitableAsyncActionWithError(refuse(), ...step),
    failedWith('Refused'),
    { error: new Error('Refused') },
  ],
  [
    'awaitableAsyncGraphQLAction',
    (...step) => awaitableAsyncGraphQLAction(Promise.resolve(''), ...step),
    failedWith('add: Network Error'),
    undefined,
  ],
  [
    'all pages of offers',
    paginate({ '': createPage(['a', 'b'], 'two'), two: createPage(['c']) }),
    doneWith({ customerOffers: { nodes: ['a', 'b', 'c'] } }),
    undefined,
  ],
  [
    'offers whose second page is missing',
    paginate({ '': createPage(['a'], 'two') }),
    failedWith('Error fetching content'),
    undefined,
  ],
  [
    'offers whose pages lead nowhere',
    paginate({ '': createPage(['a'], 'two'), two: createPage(['b'], 'two') }),
    failedWith('Error fetching content'),
    undefined,
  ],
])('the store and the caller get the outcome of %s', async (_name, run, outcome, result) => {
  const dispatch = jest.fn();
  recorded.length = 0;
  expect(await run(types, dispatch, 'add', { size: 'M' })).toEqual(result);
  await new Promise(setImmediate);
  expect(dispatch.mock.calls).toEqual([[started], [outcome]]);

  const last = recorded.at(-1)?.args[0];
  if (outcome.type === 'CART_ADD_DONE') {
    expect(last).toMatchObject({ message: 'Done: add', category: 'action.done', type: 'transaction' });
  } else {
    expect(last).toMatchObject({
      tags: { name: 'add', transaction: 'add', type: 'CART_ADD_FAIL' },
      contexts: { data: { actionName: 'add', actionType: 'CART_ADD_FAIL', actionData: { size: 'M' } } },
    });
  }
});

test('with `rethrow` the caller gets the failure, which is reported as well', async () => {
  const dispatch = jest.fn();
  const result = awaitableAsyncGraphQLAction(refuse(), types, dispatch, 'add', undefined, true);
  await expect(result).rejects.toThrow('Refused');
  expect(dispatch).toHaveBeenLastCalledWith(failedWith('Refused'));
});

test('a step without work is refused', () => {
  const dispatch = jest.fn();
  expect(() => asyncAction(undefined, types, dispatch, 'add', 0)).toThrow('Invalid promise.');
  expect(dispatch.mock.calls).toEqual([[{ type: 'CART_ADD_START' }]]);
});
