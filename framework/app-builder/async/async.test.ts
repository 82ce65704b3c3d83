import { createActionCreator, matches } from '../store/actions';
import { createLens } from '../store/lenses';
import { on } from '../store/reducers';
import { Store } from '../store/Store';
import { createAsyncAdaptor } from './asyncAdaptor';
import { type AsyncState, createIdleState } from './asyncState';
import { getFailureMessage } from './getFailureMessage';

type State = { list: AsyncState<string[]> };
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

function start(
  options: { loadingMore?: boolean; predict?: (ids: string[], current: string[]) => string[] } = {},
) {
  const service = createService();
  const store = new Store<State>({ list: createIdleState(['old']) });
  const adaptor = createAsyncAdaptor({ actionKey: 'list.async', lens });
  store.registerReducer(adaptor.combinedReducer);
  store.registerEffect(adaptor.createEffect({ when: matches(fetch), do: service.call, ...options }));
  const history: [string, string][] = [];
  store.state$.subscribe(({ list }) => history.push([list.status, list.payload.join()]));
  return { ...service, adaptor, history, store };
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
  const { adaptor, calls, history, store } = start({ predict: (ids, current) => [...current, ...ids] });
  store.dispatch(fetch.create('soon'));
  calls[0]?.refuse('offline');
  await flushPromises();
  expect(history).toEqual([
    ['idle', 'old'],
    ['loading', 'old,soon'],
    ['loading', 'old'],
    ['failure', 'old'],
  ]);
  expect(adaptor.selectors.selectFailure(store.state)).toBe('offline');
});

test('a value is "loading-more" only once it has been loaded', async () => {
  const { calls, history, store } = start({ loadingMore: true });
  store.dispatch(fetch.create());
  calls[0]?.respond(['a']);
  await flushPromises();
  store.dispatch(fetch.create());
  expect(history.map(([status]) => status)).toEqual(['idle', 'loading', 'success', 'loading-more']);
});

test('a removed value is not fetched, and a late response does not restore it', async () => {
  const service = createService();
  const store = new Store<Partial<State>>({ list: createIdleState(['old']) });
  const adaptor = createAsyncAdaptor({
    actionKey: 'list.async',
    lens: createLens<Partial<State>>().extendWithPath('list'),
  });
  store.registerReducer(adaptor.combinedReducer);
  store.registerReducer(on(matches(close), () => () => ({})));
  store.registerEffect(adaptor.createEffect({ when: matches(fetch), do: service.call }));
  for (const action of [fetch.create(), close.create(), fetch.create()]) store.dispatch(action);
  service.calls[0]?.respond(['late']);
  await flushPromises();
  expect(service.calls).toHaveLength(1);
  expect(store.state).toEqual({});
});

test('without a lens, the value is the whole state', async () => {
  const adaptor = createAsyncAdaptor<string[]>({ actionKey: 'list.async' });
  const store = new Store(adaptor.createState([]));
  store.registerReducer(adaptor.combinedReducer);
  store.registerEffect(adaptor.createEffect({ when: matches(fetch), do: (...ids: string[]) => ids }));
  store.dispatch(fetch.create('a'));
  await flushPromises();
  expect(store.state.status).toBe('success');
  expect(adaptor.selectors.selectPayload(store.state)).toEqual(['a']);
});

test('the message of a failure contains all messages of the service', () => {
  const failure = { errors: [{ code: 'A', message: 'Not there' }, { message: 'Try later' }] };
  expect(getFailureMessage(failure)).toBe('Not there; Try later');
});
