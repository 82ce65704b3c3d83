import type { AsyncActionCreators } from '@framework/app-builder/async/asyncFamily';
import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { failureText } from '@framework/app-builder/async/failureText';
import { isLoaded, settle } from '@framework/app-builder/async/runCalls';
import type { Action, Metadata } from '@framework/app-builder/store/actions';
import { restartedBy } from '@framework/app-builder/store/effects';
import { isOk } from '@framework/results/results';
import { concat, concatMap, filter, map, merge, type Observable, take } from 'rxjs';
import type { Behaviour } from './behaviour';
import type { Recognisable } from './recordActions';

type Call<P> = () => P | Promise<P>;
type Calls<P> = (ids: Metadata, action$: Observable<Action>) => Observable<Call<P>>;

/** An action and the call that it asks for, whose answer is the whole value. */
export const callsFor =
  <T, P>(when: Recognisable<T>, call: (asked: T) => P | Promise<P>): Calls<P> =>
  (ids, action$) =>
    action$.pipe(
      filter(when.isFor(ids)),
      map(
        ({ payload }) =>
          () =>
            call(payload),
      ),
    );

/**
 * Calls of several kinds on the same value, one after another in the order in which they were asked for. A value that is there
 * stays on show meanwhile. After an action `droppedBy` nothing that was asked for before it counts.
 */
export const inTurn = <P>(
  creatorsOf: (ids: Metadata) => AsyncActionCreators<P>,
  operations: readonly Calls<P>[],
  { droppedBy }: { droppedBy: Recognisable<unknown> },
): Behaviour<AsyncState<P>> => ({
  effect(ids) {
    const { fail, load, loadMore, succeed } = creatorsOf(ids);
    return restartedBy(droppedBy.isFor(ids), (action$, state$) => {
      const run = (call: Call<P>) =>
        concat(
          state$.pipe(
            take(1),
            map((state) => (isLoaded(state) ? loadMore : load).create(state.payload)),
          ),
          settle(call).pipe(
            map((result) =>
              isOk(result) ? succeed.create(result.ok) : fail.create(failureText(result.failure)),
            ),
          ),
        );
      return merge(...operations.map((calls) => calls(ids, action$))).pipe(concatMap(run));
    });
  },
});
