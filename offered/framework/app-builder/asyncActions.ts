import type { AsyncState } from '@framework/app-builder/store/asyncState';
import {
  createFailureState,
  createIdleState,
  createLoadingMoreState,
  createLoadingState,
  createSuccessState,
} from './createStates';
import { type ActionCreator, createActionCreator, matches, type RecordIds } from './store/actions';
import { type Lens, withLens } from './store/lenses';
import { type ActionReducer, combineActionReducers, on, type Updater } from './store/reducers';

/** Creates the six actions for the states of a fetched value. All of them have its key and metadata. */
export function createAsyncActionCreators<P>(actionKey: string, source?: string, metadata?: RecordIds) {
  const create = <T>(subtype: string): ActionCreator<[T], T> =>
    createActionCreator({ actionKey, subtype, source, metadata, callback: (payload: T) => payload });
  return {
    init: create<P>('async:init'),
    load: create<P>('async:load'),
    /** Also for a refetch or a change: the current value stays visible meanwhile. */
    loadMore: create<P>('async:load-more'),
    succeed: create<P>('async:succeed'),
    fail: create<unknown>('async:fail'),
    /** Replaces the value, and keeps its status and failure. */
    revert: create<P>('async:revert'),
  };
}

export type AsyncActionCreators<P> = ReturnType<typeof createAsyncActionCreators<P>>;

/** The reducers for the six actions. */
export const createReducers = <P>() => ({
  init: (payload: P) => (): AsyncState<P> => createIdleState(payload),
  load: (payload: P) => (): AsyncState<P> => createLoadingState(payload),
  loadMore: (payload: P) => (): AsyncState<P> => createLoadingMoreState(payload),
  succeed: (payload: P) => (): AsyncState<P> => createSuccessState(payload),
  fail:
    (failure: unknown): Updater<AsyncState<P>> =>
    ({ payload }) =>
      createFailureState(payload, failure),
  revert:
    (payload: P): Updater<AsyncState<P>> =>
    (state) => ({ ...state, payload }),
});

/** The same six reducers, each bound to its action. */
export function createActionReducers<P>(creators: AsyncActionCreators<P>) {
  const { fail, init, load, loadMore, revert, succeed } = createReducers<P>();
  return {
    init: on(matches(creators.init), ({ payload }) => init(payload)),
    load: on(matches(creators.load), ({ payload }) => load(payload)),
    loadMore: on(matches(creators.loadMore), ({ payload }) => loadMore(payload)),
    succeed: on(matches(creators.succeed), ({ payload }) => succeed(payload)),
    fail: on(matches(creators.fail), ({ payload }) => fail(payload)),
    revert: on(matches(creators.revert), ({ payload }) => revert(payload)),
  };
}

export function createCombinedReducer<S, P>(
  creators: AsyncActionCreators<P>,
  lens: Lens<S, AsyncState<P>>,
): ActionReducer<S> {
  const reduce = combineActionReducers<AsyncState<P>>(...Object.values(createActionReducers(creators)));
  return (action) => withLens(lens)(reduce(action));
}
