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
import type { Action } from '../store/actions';
import type { StoreEffect } from '../store/effects';
import type { AsyncActionCreators } from './asyncFamily';
import type { AsyncState } from './asyncState';

/** The options of `runCalls`, which calls a service for a value and reports how the call goes. */
export type CallOptions<P, T, R> = {
  isTrigger: (action: Action) => action is Action<T>;
  call: (triggerPayload: T, current: P) => R | Promise<R>;
  /** The payload to show while the call runs. It is taken back if the call fails. */
  predict?: (triggerPayload: T, current: P) => P;
  /** Returns a value that is loaded already the status "loading-more" during the next call. */
  isLoadingMore?: boolean;
  toPayload: (result: R, current: P) => P;
  toFailure: (error: unknown, current: AsyncState<P>) => unknown;
  /** Actions to dispatch after a call that succeeded. */
  followedBy?: (result: R, triggerPayload: T) => readonly Action[];
};

export const isLoaded = ({ status }: AsyncState<unknown>) =>
  status === 'success' || status === 'loading-more';

/** Runs a call, and returns its outcome as a `Result`. */
export const settle = <R>(call: () => R | Promise<R>): Observable<Result<R>> =>
  // The async function turns an error that is thrown at once into a failure like any other.
  defer(async () => call()).pipe(
    map((value): Result<R> => ok(value)),
    catchError((error) => of(fail(error))),
  );

/**
 * Makes an effect that calls a service on each trigger action, and tells the value's reducers how the call goes. Of
 * several calls only the newest one's outcome counts. A value that has been removed from the store is not fetched.
 */
export const runCalls =
  <P, T, R>(
    { fail: tellFailure, load, loadMore, revert, succeed }: AsyncActionCreators<P>,
    { call, followedBy, isLoadingMore, isTrigger, predict, toFailure, toPayload }: CallOptions<P, T, R>,
  ): StoreEffect<AsyncState<P> | undefined> =>
  (action$, state$) => {
    const trigger$ = action$.pipe(
      filter(isTrigger),
      withLatestFrom(state$),
      concatMap(([{ payload: asked }, state]) => (state ? [{ asked, state }] : [])),
    );
    const announcements = trigger$.pipe(
      map(({ asked, state }) => {
        const shown = predict ? predict(asked, state.payload) : state.payload;
        return isLoadingMore && isLoaded(state) ? loadMore.create(shown) : load.create(shown);
      }),
    );
    const outcomes = trigger$.pipe(
      switchMap(({ asked, state: before }) =>
        settle(() => call(asked, before.payload)).pipe(
          withLatestFrom(state$),
          concatMap(([result, state]): Action[] => {
            if (!state) return [];
            const failWith = (error: unknown) => {
              const failed = tellFailure.create(toFailure(error, state));
              return predict ? [revert.create(before.payload), failed] : [failed];
            };
            if (!isOk(result)) return failWith(result.failure);
            try {
              const succeeded = succeed.create(toPayload(result.ok, state.payload));
              return [succeeded, ...(followedBy?.(result.ok, asked) ?? [])];
            } catch (error) {
              // A response that can't be mapped counts as a failed call.
              return failWith(error);
            }
          }),
        ),
      ),
    );
    return merge(announcements, outcomes);
  };
