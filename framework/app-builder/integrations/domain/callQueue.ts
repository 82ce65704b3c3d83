import type { AsyncActionCreators } from '@framework/app-builder/async/asyncActions';
import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { isLoaded, settle } from '@framework/app-builder/async/createCallEffect';
import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import type { Action, RecordIds } from '@framework/app-builder/store/actions';
import { restartedBy } from '@framework/app-builder/store/effects';
import { isOk } from '@framework/results/results';
import { concat, concatMap, filter, map, merge, type Observable, take, withLatestFrom } from 'rxjs';
import type { Behavior } from './behavior';
import type { ActionMatcher } from './recordActions';

/** A call in the queue of all calls on the same value. */
type QueuedCall<P> = {
  readonly call: () => P | Promise<P>;
  /** "change" changes the value, "fetch" fetches it to show it, "sync" refetches it after a change elsewhere. */
  readonly kind: 'change' | 'fetch' | 'sync';
  /** Dispatched after the call, whether it succeeded or not. */
  readonly followedBy?: readonly Action[];
};
type CallSource<P> = (ids: RecordIds, action$: Observable<Action>) => Observable<QueuedCall<P>>;

type CallOptions<T> = Partial<Pick<QueuedCall<unknown>, 'kind'>> & {
  followedBy?: (payload: T) => readonly Action[];
};

/** For each action that matches `when`, starts a call whose response replaces the whole value. */
export const callsFor =
  <T, P>(
    when: ActionMatcher<T>,
    call: (payload: T) => P | Promise<P>,
    { followedBy, kind = 'change' }: CallOptions<T> = {},
  ): CallSource<P> =>
  (ids, action$) =>
    action$.pipe(
      filter(when.isFor(ids)),
      map(({ payload }) => ({ call: () => call(payload), followedBy: followedBy?.(payload), kind })),
    );

/**
 * Runs all calls on a value one after another, in the order of their requests. The existing value stays visible until
 * they respond. The error message of a refused change stays visible until the next request that is not a sync, and
 * is passed to `onRefusal`. The action `canceledBy` cancels all earlier calls.
 */
export const queueCalls = <P>(
  creatorsOf: (ids: RecordIds) => AsyncActionCreators<P>,
  operations: readonly CallSource<P>[],
  { canceledBy, onRefusal }: { canceledBy: ActionMatcher<unknown>; onRefusal: (reason: string) => void },
): Behavior<AsyncState<P>> => ({
  effect(ids) {
    const { fail, load, loadMore, revert, succeed } = creatorsOf(ids);
    return restartedBy(canceledBy.isFor(ids), (action$, state$) => {
      let isRefused = false;
      const sync = ({ call }: QueuedCall<P>) =>
        settle(call).pipe(
          withLatestFrom(state$),
          concatMap(([result, { payload }]) => {
            if (!isOk(result)) return [];
            // A value that no longer exists removes the refusal, too.
            isRefused = payload === undefined || result.ok !== undefined;
            return [(isRefused ? revert : succeed).create(result.ok)];
          }),
        );
      const run = ({ call, followedBy = [], kind }: QueuedCall<P>) =>
        concat(
          state$.pipe(
            take(1),
            map((state) => {
              const hasValue = isLoaded(state) || state.payload !== undefined;
              return (hasValue ? loadMore : load).create(state.payload);
            }),
          ),
          settle(call).pipe(
            concatMap((result) => {
              isRefused = kind === 'change' && !isOk(result);
              if (isOk(result)) return [succeed.create(result.ok), ...followedBy];
              const reason = getFailureMessage(result.failure);
              if (isRefused) onRefusal(reason);
              return [fail.create(reason), ...followedBy];
            }),
          ),
        );
      return merge(...operations.map((operation) => operation(ids, action$))).pipe(
        concatMap((queued) => (isRefused && queued.kind === 'sync' ? sync(queued) : run(queued))),
      );
    });
  },
});
