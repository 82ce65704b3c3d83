import { map } from 'rxjs';
import {
  createActionReducers,
  createAsyncActionCreators,
  createCombinedReducer,
  createReducers,
  lensOf,
  type ValueLocation,
} from '../async/asyncFamily';
import type { AsyncState } from '../async/asyncState';
import { mapResult, type SuccessMapping } from '../async/mapResult';
import { runCalls } from '../async/runCalls';
import type { Action, Metadata } from '../store/actions';
import type { StoreEffect } from '../store/effects';
import { createLens } from '../store/lenses';

/**
 * Builds the same parts as `createAsyncAdaptor`, but field by field, so that several effects can share a configuration.
 * Each `with…` step returns a copy of the configuration with one more field, and the type of each `build…` function
 * requires the fields that it needs.
 */
const step =
  <K extends string>(field: K) =>
  <V>(value: V) =>
  <C extends object>(config: C) =>
    ({ ...config, [field]: value }) as Omit<C, K> & Record<K, V>;

export const asyncBuilder = () => ({});
export const withStructureLens = step('lens');
export const withActionKey = step('actionKey');
export const withMetadata = step('metadata');
export const withTriggerActionFilter = step('triggerActionFilter');
export const withAsyncCallback = step('callback');
export const withMapOnSuccess = step('mapOnSuccess');
export const withMapOnFailure = step('mapOnFailure');
export const withOptimisticUpdate = step('prediction');
export const withEnableLoadingMore = step('enableLoadMore');

export const asyncBuilderWithStructureLens = <L>(lens: L) => withStructureLens(lens)(asyncBuilder());

type FamilyConfig = { actionKey: string; metadata?: Metadata };

type EffectConfig<P, T, R> = FamilyConfig & {
  triggerActionFilter: (action: Action) => action is Action<T>;
  callback: (triggerPayload: T) => R | Promise<R>;
  mapOnFailure?: (error: unknown) => (failure: unknown) => unknown;
  prediction?: (triggerPayload: T) => (current: P) => P;
  enableLoadMore?: boolean;
} & SuccessMapping<P, R>;

export const buildActionCreators = <P>({ actionKey, metadata }: FamilyConfig) =>
  createAsyncActionCreators<P>(actionKey, undefined, metadata);

export const buildInitActionCreator = <P>(family: FamilyConfig) => buildActionCreators<P>(family).init;
export const buildLoadingActionCreator = <P>(family: FamilyConfig) => buildActionCreators<P>(family).load;
export const buildLoadingMoreActionCreator = <P>(family: FamilyConfig) =>
  buildActionCreators<P>(family).loadMore;
export const buildSucceedActionCreator = <P>(family: FamilyConfig) => buildActionCreators<P>(family).succeed;
export const buildFailActionCreator = (family: FamilyConfig) => buildActionCreators(family).fail;
export const buildRevertActionCreator = <P>(family: FamilyConfig) => buildActionCreators<P>(family).revert;

/** The state reducers are the same for every action key. */
export const buildInitStateReducer = <P>(_family: FamilyConfig) => createReducers<P>().init;
export const buildLoadingStateReducer = <P>(_family: FamilyConfig) => createReducers<P>().load;
export const buildLoadingMoreStateReducer = <P>(_family: FamilyConfig) => createReducers<P>().loadMore;
export const buildSuccessStateReducer = <P>(_family: FamilyConfig) => createReducers<P>().succeed;
export const buildFailureStateReducer = <P>(_family: FamilyConfig) => createReducers<P>().fail;
export const buildRevertStateReducer = <P>(_family: FamilyConfig) => createReducers<P>().revert;

const buildActionReducers = <P>(family: FamilyConfig) => createActionReducers(buildActionCreators<P>(family));

export const buildInitActionReducer = <P>(family: FamilyConfig) => buildActionReducers<P>(family).init;
export const buildLoadingActionReducer = <P>(family: FamilyConfig) => buildActionReducers<P>(family).load;
export const buildLoadingMoreActionReducer = <P>(family: FamilyConfig) =>
  buildActionReducers<P>(family).loadMore;
export const buildSuccessActionReducer = <P>(family: FamilyConfig) => buildActionReducers<P>(family).succeed;
export const buildFailureActionReducer = <P>(family: FamilyConfig) => buildActionReducers<P>(family).fail;
export const buildRevertActionReducer = <P>(family: FamilyConfig) => buildActionReducers<P>(family).revert;

/** Combines all six reducers, for a store that contains only the value. */
export const buildCombinedReducers = <P>(family: FamilyConfig) =>
  createCombinedReducer(buildActionCreators<P>(family), createLens<AsyncState<P>>());

export const buildCombinedLensedReducers = <P, S = AsyncState<P>>(
  config: FamilyConfig & ValueLocation<P, S>,
) => createCombinedReducer(buildActionCreators<P>(config), lensOf(config));

export const buildPayloadLens = <P, S = AsyncState<P>>(location: ValueLocation<P, S>) =>
  lensOf(location).withInnerLens(createLens<AsyncState<P>>().extendWithPath('payload'));

export const buildSelectStatus =
  <P, S = AsyncState<P>>(location: ValueLocation<P, S>) =>
  (state: S) =>
    lensOf(location).get(state)?.status;
export const buildSelectPayload =
  <P, S = AsyncState<P>>(location: ValueLocation<P, S>) =>
  (state: S) =>
    lensOf(location).get(state)?.payload;
/** Unlike the adaptor's `selectFailure`, it ignores the status. */
export const buildSelectFailure =
  <P, S = AsyncState<P>>(location: ValueLocation<P, S>) =>
  (state: S) =>
    lensOf(location).get(state)?.failure;

/** The effect's state stream is the value, not the whole store. */
export const buildAsyncEffect = <P, T, R>({
  callback,
  enableLoadMore,
  mapOnFailure,
  mapOnSuccess,
  prediction,
  triggerActionFilter,
  ...family
}: EffectConfig<P, T, R>): StoreEffect<AsyncState<P> | undefined> =>
  runCalls(buildActionCreators<P>(family), {
    isTrigger: triggerActionFilter,
    call: callback,
    predict: prediction && ((payload, current) => prediction(payload)(current)),
    isLoadingMore: enableLoadMore,
    toPayload: mapResult(mapOnSuccess),
    toFailure: (error, { failure }) => (mapOnFailure ? mapOnFailure(error)(failure) : error),
  });

/** The same effect for a whole store, in which the lens finds the value. */
export const buildAsyncEffectWithLens =
  <P, T, R, S = AsyncState<P>>(config: EffectConfig<P, T, R> & ValueLocation<P, S>): StoreEffect<S> =>
  (action$, state$) =>
    buildAsyncEffect(config)(action$, state$.pipe(map(lensOf(config).get)));
