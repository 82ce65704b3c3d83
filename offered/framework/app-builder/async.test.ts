import { type AsyncState, getFailureMessage } from '@framework/app-builder/store/asyncState';
import { map } from 'rxjs';
import { createAsyncActionCreators, createCombinedReducer } from './asyncActions';
import { createCallEffect } from './createCallEffect';
import { createIdleState } from './createStates';
import { createActionCreator, matches } from './store/actions';
import { createLens } from './store/lenses';
import { on } from './store/reducers';
import { Store } from './store/Store';

type State = { list?: AsyncState<string[]> };
const lens = createLens<State>().extendWithPath('list');
const fetch = createActionCreator({ actionKey: 'list:fetch', callback: (...ids: string[]) => ids });

const close = createActionCreator({ actionKey: 'list:close', callback: () => undefined });

/** A service whose calls the test settles in any order. */
function createService() {
  const calls: { ids: string[]; respond: (list: string[]) => void; refuse: (error: unknown) => void }[] = [];
  const call = (...ids: string[]) =>
    new Promise<string[]>((respond, refuse) => calls.push({ ids, respond, refuse }));
  return { call, calls };
}

type Options = { isLoadingMore?: boolean; predict?: (ids: string[], current: string[]) => string[] };

/** Creates a store with a list that is fetched. */
function start(options: Options = {}) {
  const service = createService();
  const store = new Store<State>({ list: createIdleState(['old']) });
  const creators = createAsyncActionCreators<string[]>('list.async');
  store.registerReducer(createCombinedReducer(creators, lens));
  const callService = createCallEffect<string[], string[], string[]>(creators, {
    isTrigger: matches(fetch),
    call: (ids) => service.call(...ids),
    toPayload: (list) => list,
    toFailure: (error) => error,
    ...options,
  });
  store.registerEffect((action$, state$) => callService(action$, state$.pipe(map(({ list }) => list))));
  const history: [string, string][] = [];
  store.state$.subscribe(({ list }) => list && history.push([list.status, list.payload.join()]));
  return { ...service, history, store };
}

const flushPromises = () => new Promise((resolve) => setTimeout(resolve));

test('a late response to an older call does not replace the newer response', async () => {
  const { calls, history, store } = start();
  store.dispatch(fetch.create('a', 'b'));
  store.dispatch(fetch.create('c'));
  expect(calls.map(({ ids }) => ids)).toEqual([['a', 'b'], ['c']]);
  calls[1]?.respond(['new']);
  calls[0]?.respond(['late']);
  await flushPromises();
  expect(history.at(-1)).toEqual(['success', 'new']);
  expect(history.flat()).not.toContain('late');
});

test('an optimistic value is reverted if the call fails', async () => {
  const { calls, history, store } = start({ predict: (ids, current) => [...current, ...ids] });
  store.dispatch(fetch.create('soon'));
  calls[0]?.refuse('offline');
  await flushPromises();
  expect(history).toEqual([
    ['idle', 'old'],
    ['loading', 'old,soon'],
    ['loading', 'old'],
    ['failure', 'old'],
  ]);
  expect(store.state.list?.failure).toBe('offline');
});

test('a value is "loading-more" only once it has been loaded', async () => {
  const { calls, history, store } = start({ isLoadingMore: true });
  store.dispatch(fetch.create());
  calls[0]?.respond(['a']);
  await flushPromises();
  store.dispatch(fetch.create());
  expect(history.map(([status]) => status)).toEqual(['idle', 'loading', 'success', 'loading-more']);
});

test('a removed value is not fetched, and a late response does not restore it', async () => {
  const { calls, store } = start();
  store.registerReducer(on(matches(close), () => () => ({})));
  for (const action of [fetch.create(), close.create(), fetch.create()]) store.dispatch(action);
  calls[0]?.respond(['late']);
  await flushPromises();
  expect(calls).toHaveLength(1);
  expect(store.state).toEqual({});
});

test('the message of a failure contains all messages of the service', () => {
  const failure = { errors: [{ code: 'A', message: 'Not there' }, { message: 'Try later' }] };
  expect(getFailureMessage(failure)).toBe('Not there; Try later');
});
