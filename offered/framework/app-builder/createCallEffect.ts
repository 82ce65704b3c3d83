import type { AsyncState } from '@framework/app-builder/store/asyncState';
import { fail, isOk, ok, type Result } from '@framework/results/results';
import {
  catchError,
  concatMap,
  defer,
  filter,
  map,
  merge,
  type Observable,
  of,
  switchMap,
  withLatestFrom,
} from 'rxjs';
import type { AsyncActionCreators } from './asyncActions';
import type { Action } from './store/actions';
import type { StoreEffect } from './store/effects';

/** The options of `createCallEffect`. */
export type CallOptions<P, T, R> = {
  isTrigger: (action: Action) => action is Action<T>;
  call: (triggerPayload: T, current: P) => R | Promise<R>;
  /** Returns the optimistic payload during the call. It is reverted if the call fails. */
  predict?: (triggerPayload: T, current: P) => P;
  /** Whether a value that is already loaded gets the status "loading-more" during the next call. */
  isLoadingMore?: boolean;
  toPayload: (result: R, current: P) => P;
  toFailure: (error: unknown, current: AsyncState<P>) => unknown;
  /** Actions to dispatch after a successful call. */
  followedBy?: (result: R, triggerPayload: T) => readonly Action[];
};

export const isLoaded = ({ status }: AsyncState<unknown>) =>
  status === 'success' || status === 'loading-more';

/** Runs a call and emits its outcome as a `Result`. */
export const settle = <R>(call: () => R | Promise<R>): Observable<Result<R>> =>
  // The async function turns a synchronous error into a rejection.
  defer(async () => call()).pipe(
    map((value): Result<R> => ok(value)),
    catchError((error) => of(fail(error))),
  );

/**
 * Creates an effect that calls a service on each matching action, and dispatches the call's start and outcome. Only the
 * outcome of the newest call counts. A value that has been removed from the store is not fetched.
 */
export const createCallEffect =
  <P, T, R>(
    { fail: failAction, load, loadMore, revert, succeed }: AsyncActionCreators<P>,
    { call, followedBy, isLoadingMore, isTrigger, predict, toFailure, toPayload }: CallOptions<P, T, R>,
  ): StoreEffect<AsyncState<P> | undefined> =>
  (action$, state$) => {
    const trigger$ = action$.pipe(
      filter(isTrigger),
      withLatestFrom(state$),
      concatMap(([{ payload: input }, state]) => (state ? [{ input, state }] : [])),
    );
    const loadingActions = trigger$.pipe(
      map(({ input, state }) => {
        const payload = predict ? predict(input, state.payload) : state.payload;
        return isLoadingMore && isLoaded(state) ? loadMore.create(payload) : load.create(payload);
      }),
    );
    const outcomeActions = trigger$.pipe(
      switchMap(({ input, state: before }) =>
        settle(() => call(input, before.payload)).pipe(
          withLatestFrom(state$),
          concatMap(([result, state]): Action[] => {
            if (!state) return [];
            const failWith = (error: unknown) => {
              const failed = failAction.create(toFailure(error, state));
              return predict ? [revert.create(before.payload), failed] : [failed];
            };
            if (!isOk(result)) return failWith(result.failure);
            try {
              const succeeded = succeed.create(toPayload(result.ok, state.payload));
              return [succeeded, ...(followedBy?.(result.ok, input) ?? [])];
            } catch (error) {
              // A response that can't be mapped counts as a failed call.
              return failWith(error);
            }
          }),
        ),
      ),
    );
    return merge(loadingActions, outcomeActions);
  };
