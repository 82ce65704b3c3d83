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

export type CallOptions<P, T, R> = {
  isTrigger: (action: Action) => action is Action<T>;
  call: (triggerPayload: T, current: P) => R | Promise<R>;
  /** What is shown while the call runs. It is taken back if that fails. */
  predict?: (triggerPayload: T, current: P) => P;
  /** A trigger on a loaded value keeps that on show as one that gets longer. */
  isLoadingMore?: boolean;
  toPayload: (result: R, current: P) => P;
  toFailure: (error: unknown, current: AsyncState<P>) => unknown;
  /** What is to happen after a call that went well. */
  followedBy?: (result: R, triggerPayload: T) => readonly Action[];
};

export const isLoaded = ({ status }: AsyncState<unknown>) =>
  status === 'success' || status === 'loading-more';

/** What becomes of a call. */
export const settle = <R>(call: () => R | Promise<R>): Observable<Result<R>> =>
  // Within an async function a call that throws at once fails like any other.
  defer(async () => call()).pipe(
    map((value): Result<R> => ok(value)),
    catchError((error) => of(fail(error))),
  );

/**
 * Calls whenever a trigger comes, and tells the value's reducers how it goes. Of several calls only the newest one's outcome
 * counts. Nothing is fetched for a value that is gone.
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
              // Nothing can be made of the answer. Whoever waits for it must hear of that, too.
              return failWith(error);
            }
          }),
        ),
      ),
    );
    return merge(announcements, outcomes);
  };
