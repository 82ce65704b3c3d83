import type { AsyncActionCreators } from '@framework/app-builder/async/asyncFamily';
import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { failureText } from '@framework/app-builder/async/failureText';
import { isLoaded, settle } from '@framework/app-builder/async/runCalls';
import type { Action, Metadata } from '@framework/app-builder/store/actions';
import { restartedBy } from '@framework/app-builder/store/effects';
import { isOk } from '@framework/results/results';
import { concat, concatMap, filter, map, merge, type Observable, take, withLatestFrom } from 'rxjs';
import type { Behaviour } from './behaviour';
import type { Recognisable } from './recordActions';

/** A call that is queued with all others on the same value. */
type QueuedCall<P> = {
  readonly call: () => P | Promise<P>;
  /** "change" asks for another value, "read" fetches the value to show it, and "update" follows a change elsewhere. */
  readonly kind: 'change' | 'read' | 'update';
  /** Dispatched after the call, whether it succeeded or not. */
  readonly followedBy?: readonly Action[];
};
type CallSource<P> = (ids: Metadata, action$: Observable<Action>) => Observable<QueuedCall<P>>;

type CallOptions<T> = Partial<Pick<QueuedCall<unknown>, 'kind'>> & {
  followedBy?: (asked: T) => readonly Action[];
};

/** Lets an action start a call whose answer is the whole value. */
export const callsFor =
  <T, P>(
    when: Recognisable<T>,
    call: (asked: T) => P | Promise<P>,
    { followedBy, kind = 'change' }: CallOptions<T> = {},
  ): CallSource<P> =>
  (ids, action$) =>
    action$.pipe(
      filter(when.isFor(ids)),
      map(({ payload }) => ({ call: () => call(payload), followedBy: followedBy?.(payload), kind })),
    );

/**
 * Runs all calls on one value one after another, in the order in which they were asked for. A value that is there stays
 * visible meanwhile. The reason of a refused call stays visible until something else is asked for, but an update does
 * not remove it. `onRefusal` gets it each time. After an action `droppedBy`, calls that were asked for before it no
 * longer count.
 */
export const queueCalls = <P>(
  creatorsOf: (ids: Metadata) => AsyncActionCreators<P>,
  operations: readonly CallSource<P>[],
  { droppedBy, onRefusal }: { droppedBy: Recognisable<unknown>; onRefusal: (reason: string) => void },
): Behaviour<AsyncState<P>> => ({
  effect(ids) {
    const { fail, load, loadMore, revert, succeed } = creatorsOf(ids);
    return restartedBy(droppedBy.isFor(ids), (action$, state$) => {
      let isRefused = false;
      const update = ({ call }: QueuedCall<P>) =>
        settle(call).pipe(
          withLatestFrom(state$),
          concatMap(([result, { payload }]) => {
            if (!isOk(result)) return [];
            // A value that was there and is gone removes the refusal, too.
            isRefused = payload === undefined || result.ok !== undefined;
            return [(isRefused ? revert : succeed).create(result.ok)];
          }),
        );
      const run = ({ call, followedBy = [], kind }: QueuedCall<P>) =>
        concat(
          state$.pipe(
            take(1),
            map((state) => {
              const isThere = isLoaded(state) || state.payload !== undefined;
              return (isThere ? loadMore : load).create(state.payload);
            }),
          ),
          settle(call).pipe(
            concatMap((result) => {
              isRefused = kind === 'change' && !isOk(result);
              if (isOk(result)) return [succeed.create(result.ok), ...followedBy];
              const reason = failureText(result.failure);
              if (isRefused) onRefusal(reason);
              return [fail.create(reason), ...followedBy];
            }),
          ),
        );
      return merge(...operations.map((operation) => operation(ids, action$))).pipe(
        concatMap((queued) => (isRefused && queued.kind === 'update' ? update(queued) : run(queued))),
      );
    });
  },
});
