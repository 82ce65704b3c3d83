import { type AsyncState, getFailureMessage } from '@framework/app-builder/store/asyncState';
import { pipe } from '@offered/framework/results/pipe';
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
} from './asyncBuilder';
import { createIdleState } from './createStates';
import { createActionCreator, matches } from './store/actions';
import { createLens, withLens } from './store/lenses';
import { Store } from './store/Store';

type State = { list: AsyncState<string[]> };
const lens = createLens<State>().extendWithPath('list');
const fetch = createActionCreator({ actionKey: 'list:fetch', callback: (...ids: string[]) => ids });
const flushPromises = () => new Promise((resolve) => setTimeout(resolve));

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
  const config = pipe(asyncBuilder(), withActionKey('list.async'));
  const withCallback = withAsyncCallback((ids: string[]) => ids);
  const store = new Store<AsyncState<string[]>>(createIdleState([]));
  store.registerReducer(buildCombinedLensedReducers<string[]>(config));
  store.registerEffect(
    buildAsyncEffectWithLens(pipe(config, withTriggerActionFilter(matches(fetch)), withCallback)),
  );
  store.dispatch(fetch.create('a'));
  await flushPromises();
  expect(buildSelectStatus<string[]>(config)(store.state)).toBe('success');
  expect(buildSelectPayload<string[]>(config)(store.state)).toEqual(['a']);
});
