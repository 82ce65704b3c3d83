import type { AsyncState } from '@framework/app-builder/store/asyncState';
import { map } from 'rxjs';
import {
  type AsyncActionCreators,
  createAsyncActionCreators,
  createCombinedReducer,
  createReducers,
} from './asyncActions';
import { createCallEffect } from './createCallEffect';
import { createIdleState } from './createStates';
import { mapResult, type SuccessMapping } from './mapResult';
import type { Action, RecordIds } from './store/actions';
import type { StoreEffect } from './store/effects';
import { createLens, type Lens, withLens } from './store/lenses';
import type { Updater } from './store/reducers';

/** The location of a value in its store. Without a lens, the value is the whole state, and `S` an `AsyncState`. */
export type ValueLocation<P, S> = { actionKey?: string; lens?: Lens<S, AsyncState<P>> };

export const lensOf = <P, S>({ lens }: ValueLocation<P, S>) =>
  lens ?? (createLens<S>() as Lens<S, unknown> as Lens<S, AsyncState<P>>);

function createLensedReducers<S, P>(lens: Lens<S, AsyncState<P>>) {
  const lift =
    <T>(reducer: (payload: T) => Updater<AsyncState<P>>) =>
    (payload: T): Updater<S> =>
      withLens(lens)(reducer(payload));
  const { fail, init, load, loadMore, revert, succeed } = createReducers<P>();
  return {
    init: lift(init),
    load: lift(load),
    loadMore: lift(loadMore),
    succeed: lift(succeed),
    fail: lift(fail),
    revert: lift(revert),
  };
}

/** The options of `createAsyncAdaptor`. */
type AdaptorOptions<P, S> = ValueLocation<P, S> & {
  actionKey: string;
  metadata?: RecordIds;
  /** The `source` of the created actions. */
  emitSource?: string;
};

type EffectOptions<P, A extends readonly unknown[], R> = {
  /** Matches the actions that start a call. Their payload is the list of arguments. */
  when: (action: Action) => action is Action<A>;
  do: (...args: A) => R | Promise<R>;
  predict?: (args: A, current: P) => P;
  loadingMore?: boolean;
  mapOnFail?: (error: unknown) => (current: P, failure?: unknown) => unknown;
} & SuccessMapping<P, R>;

/**
 * Creates an effect that calls a service on each matching action. Its state stream is the value, not the whole store.
 */
export const makeAsyncEffect =
  <P>(actionCreators: AsyncActionCreators<P>) =>
  <A extends readonly unknown[], R>({
    do: call,
    loadingMore,
    mapOnFail,
    mapOnSuccess,
    predict,
    when,
  }: EffectOptions<P, A, R>): StoreEffect<AsyncState<P> | undefined> =>
    createCallEffect<P, A, R>(actionCreators, {
      isTrigger: when,
      call: (args) => call(...args),
      predict,
      isLoadingMore: loadingMore,
      toPayload: mapResult(mapOnSuccess),
      toFailure: (error, { failure, payload, status }) =>
        mapOnFail ? mapOnFail(error)(payload, status === 'failure' ? failure : undefined) : error,
    });

export const createSelectors = <S, P>(lens: Lens<S, AsyncState<P>>) => ({
  selectPayload: (state: S) => lens.get(state)?.payload,
  selectStatus: (state: S) => lens.get(state)?.status,
  /** The last failure, unless a newer call has started or succeeded since. */
  selectFailure: (state: S) => {
    const value = lens.get(state);
    return value?.status === 'failure' ? value.failure : undefined;
  },
});

/** Creates the actions, reducers, selectors and effects of a fetched value. */
export function createAsyncAdaptor<P, S = AsyncState<P>>(options: AdaptorOptions<P, S>) {
  const { actionKey, emitSource, metadata } = options;
  const lens = lensOf(options);
  const actionCreators = createAsyncActionCreators<P>(actionKey, emitSource, metadata);
  return {
    createState: createIdleState<P>,
    actionCreators,
    combinedReducer: createCombinedReducer(actionCreators, lens),
    reducers: createReducers<P>(),
    lensedReducers: createLensedReducers(lens),
    selectors: createSelectors(lens),
    payloadLens: createLens<AsyncState<P>>().extendWithPath('payload'),
    createEffect:
      <A extends readonly unknown[], R>(options: EffectOptions<P, A, R>): StoreEffect<S> =>
      (action$, state$) =>
        makeAsyncEffect(actionCreators)(options)(action$, state$.pipe(map(lens.get))),
    withLens: <R>(outer: Lens<R, S>) => createAsyncAdaptor({ ...options, lens: lens.withOuterLens(outer) }),
  };
}
