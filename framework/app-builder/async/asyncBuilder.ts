import { map } from 'rxjs';
import type { Action, Metadata } from '../store/actions';
import type { StoreEffect } from '../store/effects';
import { createLens, type Lens } from '../store/lenses';
import { createAsyncActionCreators, createCombinedReducer } from './asyncFamily';
import type { AsyncState } from './asyncState';
import { runCalls } from './runCalls';

/**
 * The same as an adaptor, grown field by field, so that one beginning serves several effects. Each step gives a copy with its
 * field set, and each `build…` function asks for the fields that it needs.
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
type LensConfig<S, P> = { lens: Lens<S, AsyncState<P>> };

type EffectConfig<P, T, R> = FamilyConfig & {
  triggerActionFilter: (action: Action) => action is Action<T>;
  callback: (triggerPayload: T) => R | Promise<R>;
  mapOnSuccess: (result: R) => (current: P) => P;
  mapOnFailure?: (error: unknown) => (failure: unknown) => unknown;
  prediction?: (triggerPayload: T) => (current: P) => P;
  enableLoadMore?: boolean;
};

export const buildActionCreators = <P>({ actionKey, metadata }: FamilyConfig) =>
  createAsyncActionCreators<P>(actionKey, undefined, metadata);

export const buildCombinedLensedReducers = <S, P>({ lens, ...family }: FamilyConfig & LensConfig<S, P>) =>
  createCombinedReducer(buildActionCreators<P>(family), lens);

export const buildPayloadLens = <S, P>({ lens }: LensConfig<S, P>) =>
  lens.withInnerLens(createLens<AsyncState<P>>().extendWithPath('payload'));

/** Over a stream of the value itself. */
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
    predict: prediction && ((asked, current) => prediction(asked)(current)),
    isLoadingMore: enableLoadMore,
    toPayload: (result, current) => mapOnSuccess(result)(current),
    toFailure: (error, { failure }) => (mapOnFailure ? mapOnFailure(error)(failure) : error),
  });

/** Over the stream of the store's whole state. */
export const buildAsyncEffectWithLens =
  <S, P, T, R>({ lens, ...config }: EffectConfig<P, T, R> & LensConfig<S, P>): StoreEffect<S> =>
  (action$, state$) =>
    buildAsyncEffect(config)(action$, state$.pipe(map(lens.get)));
