import { pipe } from '@framework/results/results';
import {
  asyncBuilder,
  buildAsyncEffect,
  buildAsyncEffectWithLens,
  buildCombinedLensedReducers,
  buildCombinedReducers,
  buildFailActionCreator,
  buildFailureActionReducer,
  buildLoadingActionCreator,
  buildLoadingActionReducer,
  buildRevertActionCreator,
  buildRevertActionReducer,
  buildSelectFailure,
  buildSelectPayload,
  buildSelectStatus,
  withActionKey,
  withAsyncCallback,
  withMapOnSuccess,
  withStructureLens,
  withTriggerActionFilter,
} from '../offered/asyncBuilder';
import { createActionCreator, matches } from '../store/actions';
import { createLens, withLens } from '../store/lenses';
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

test('an effect of the builder passes the whole payload to the call, and fails if the call or the mapping of its response throws', async () => {
  const store = new Store<State>({ list: createIdleState(['old']) });
  const base = pipe(asyncBuilder(), withActionKey('list.async'), withStructureLens(lens));
  store.registerReducer(buildCombinedLensedReducers(base));
  store.registerEffect(
    buildAsyncEffectWithLens(
      pipe(
        base,
        withTriggerActionFilter(matches(fetch)),
        withAsyncCallback((ids: string[]) => {
          if (ids.length === 0) throw new RangeError('nothing asked');
          return ids.length;
        }),
        withMapOnSuccess((count: number) => (current: string[]) => {
          if (count > 2) throw new RangeError('too many');
          return [...current, String(count)];
        }),
      ),
    ),
  );
  store.dispatch(fetch.create('a', 'b'));
  await flushPromises();
  expect(store.state.list).toEqual({ status: 'success', payload: ['old', '2'] });
  store.dispatch(fetch.create());
  await flushPromises();
  expect(store.state.list).toMatchObject({ status: 'failure', payload: ['old', '2'] });
  expect(getFailureMessage(store.state.list.failure)).toBe('RangeError: nothing asked');
  store.dispatch(fetch.create('a', 'b', 'c'));
  await flushPromises();
  expect(getFailureMessage(store.state.list.failure)).toBe('RangeError: too many');
});

test('the builder can also create each action, reducer and selector on its own, and an unmapped result becomes the payload', async () => {
  const base = pipe(asyncBuilder(), withActionKey('list.async'), withStructureLens(lens));
  const store = new Store<State>({ list: createIdleState([]) });
  const reducers = [
    buildLoadingActionReducer<string[]>(base),
    buildFailureActionReducer<string[]>(base),
    buildRevertActionReducer<string[]>(base),
  ];
  for (const reducer of reducers) store.registerReducer((action) => withLens(lens)(reducer(action)));
  store.dispatch(buildLoadingActionCreator<string[]>(base).create(['a']));
  expect(buildSelectStatus(base)(store.state)).toBe('loading');
  store.dispatch(buildFailActionCreator(base).create('offline'));
  store.dispatch(buildRevertActionCreator<string[]>(base).create(['b']));
  expect(buildSelectFailure(base)(store.state)).toBe('offline');
  expect(buildSelectPayload(base)(store.state)).toEqual(['b']);

  const valueStore = new Store<AsyncState<string[]>>(createIdleState([]));
  valueStore.registerReducer(buildCombinedReducers(base));
  const withCallback = withAsyncCallback((ids: string[]) => ids);
  valueStore.registerEffect(
    buildAsyncEffect(pipe(base, withTriggerActionFilter(matches(fetch)), withCallback)),
  );
  valueStore.dispatch(fetch.create('c'));
  await flushPromises();
  expect(valueStore.state).toEqual({ status: 'success', payload: ['c'] });
});

test('without a lens, the value is the whole state', async () => {
  const call = (...ids: string[]) => ids;
  const adaptor = createAsyncAdaptor<string[]>({ actionKey: 'list.async' });
  const config = pipe(asyncBuilder(), withActionKey('list.async'));
  const withCallback = withAsyncCallback((ids: string[]) => call(...ids));
  const built = {
    combinedReducer: buildCombinedLensedReducers<string[]>(config),
    effect: buildAsyncEffectWithLens(pipe(config, withTriggerActionFilter(matches(fetch)), withCallback)),
    selectPayload: buildSelectPayload<string[]>(config),
  };
  const effect = adaptor.createEffect({ when: matches(fetch), do: call });
  for (const variant of [{ ...adaptor, ...adaptor.selectors, effect }, built]) {
    const store = new Store(adaptor.createState([]));
    store.registerReducer(variant.combinedReducer);
    store.registerEffect(variant.effect);
    store.dispatch(fetch.create('a'));
    await flushPromises();
    expect(store.state.status).toBe('success');
    expect(variant.selectPayload(store.state)).toEqual(['a']);
  }
});

test('the message of a failure contains all messages of the service', () => {
  const failure = { errors: [{ code: 'A', message: 'Not there' }, { message: 'Try later' }] };
  expect(getFailureMessage(failure)).toBe('Not there; Try later');
});
