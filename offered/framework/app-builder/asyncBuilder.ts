import type { AsyncState } from '@framework/app-builder/store/asyncState';
import { map } from 'rxjs';
import {
  createActionReducers,
  createAsyncActionCreators,
  createCombinedReducer,
  createReducers,
} from './asyncActions';
import { lensOf, type ValueLocation } from './asyncAdaptor';
import { createCallEffect } from './createCallEffect';
import { mapResult, type SuccessMapping } from './mapResult';
import type { Action, RecordIds } from './store/actions';
import type { StoreEffect } from './store/effects';
import { createLens } from './store/lenses';

/**
 * Builds the same actions, reducers, selectors and effects as `createAsyncAdaptor`, but from a configuration that
 * several effects can share. Each `with…` function returns a copy of the configuration with one more field, and the
 * type of each `build…` function requires the fields that it needs.
 */
const withField =
  <K extends string>(field: K) =>
  <V>(value: V) =>
  <C extends object>(config: C) =>
    ({ ...config, [field]: value }) as Omit<C, K> & Record<K, V>;

export const asyncBuilder = () => ({});
export const withStructureLens = withField('lens');
export const withActionKey = withField('actionKey');
export const withMetadata = withField('metadata');
export const withTriggerActionFilter = withField('triggerActionFilter');
export const withAsyncCallback = withField('callback');
export const withMapOnSuccess = withField('mapOnSuccess');
export const withMapOnFailure = withField('mapOnFailure');
export const withOptimisticUpdate = withField('prediction');
export const withEnableLoadingMore = withField('enableLoadMore');

export const asyncBuilderWithStructureLens = <L>(lens: L) => withStructureLens(lens)(asyncBuilder());

type ActionConfig = { actionKey: string; metadata?: RecordIds };

type EffectConfig<P, T, R> = ActionConfig & {
  triggerActionFilter: (action: Action) => action is Action<T>;
  callback: (triggerPayload: T) => R | Promise<R>;
  mapOnFailure?: (error: unknown) => (failure: unknown) => unknown;
  prediction?: (triggerPayload: T) => (current: P) => P;
  enableLoadMore?: boolean;
} & SuccessMapping<P, R>;

export const buildActionCreators = <P>({ actionKey, metadata }: ActionConfig) =>
  createAsyncActionCreators<P>(actionKey, undefined, metadata);

export const buildInitActionCreator = <P>(config: ActionConfig) => buildActionCreators<P>(config).init;
export const buildLoadingActionCreator = <P>(config: ActionConfig) => buildActionCreators<P>(config).load;
export const buildLoadingMoreActionCreator = <P>(config: ActionConfig) =>
  buildActionCreators<P>(config).loadMore;
export const buildSucceedActionCreator = <P>(config: ActionConfig) => buildActionCreators<P>(config).succeed;
export const buildFailActionCreator = (config: ActionConfig) => buildActionCreators(config).fail;
export const buildRevertActionCreator = <P>(config: ActionConfig) => buildActionCreators<P>(config).revert;

/** The state reducers are the same for every action key. */
export const buildInitStateReducer = <P>(_config: ActionConfig) => createReducers<P>().init;
export const buildLoadingStateReducer = <P>(_config: ActionConfig) => createReducers<P>().load;
export const buildLoadingMoreStateReducer = <P>(_config: ActionConfig) => createReducers<P>().loadMore;
export const buildSuccessStateReducer = <P>(_config: ActionConfig) => createReducers<P>().succeed;
export const buildFailureStateReducer = <P>(_config: ActionConfig) => createReducers<P>().fail;
export const buildRevertStateReducer = <P>(_config: ActionConfig) => createReducers<P>().revert;

const buildActionReducers = <P>(config: ActionConfig) => createActionReducers(buildActionCreators<P>(config));

export const buildInitActionReducer = <P>(config: ActionConfig) => buildActionReducers<P>(config).init;
export const buildLoadingActionReducer = <P>(config: ActionConfig) => buildActionReducers<P>(config).load;
export const buildLoadingMoreActionReducer = <P>(config: ActionConfig) =>
  buildActionReducers<P>(config).loadMore;
export const buildSuccessActionReducer = <P>(config: ActionConfig) => buildActionReducers<P>(config).succeed;
export const buildFailureActionReducer = <P>(config: ActionConfig) => buildActionReducers<P>(config).fail;
export const buildRevertActionReducer = <P>(config: ActionConfig) => buildActionReducers<P>(config).revert;

/** Combines all six reducers, for a store that contains only the value. */
export const buildCombinedReducers = <P>(config: ActionConfig) =>
  createCombinedReducer(buildActionCreators<P>(config), createLens<AsyncState<P>>());

export const buildCombinedLensedReducers = <P, S = AsyncState<P>>(
  config: ActionConfig & ValueLocation<P, S>,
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
  ...config
}: EffectConfig<P, T, R>): StoreEffect<AsyncState<P> | undefined> =>
  createCallEffect(buildActionCreators<P>(config), {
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
