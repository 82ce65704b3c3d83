import { createAsyncActionCreators, createCombinedReducer } from '@framework/app-builder/async/asyncActions';
import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { createCallEffect } from '@framework/app-builder/async/createCallEffect';
import { getFailureMessage } from '@framework/app-builder/async/getFailureMessage';
import { type Action, matches, type RecordIds } from '@framework/app-builder/store/actions';
import { restartedBy, type StoreEffect } from '@framework/app-builder/store/effects';
import type { Lens } from '@framework/app-builder/store/lenses';
import { map } from 'rxjs';
import type { ActionMatcher } from './recordActions';

/**
 * A call to the source that serves a record: the action that starts it, and how its response changes a value of the
 * record.
 */
type CallOptions<P, T, R> = {
  when: ActionMatcher<T>;
  /** Receives the payload of the action, which includes the source, and the current value. */
  call: (payload: T, current: P) => R | Promise<R>;
  /** Creates the new value from the response and the value at that time. */
  toPayload: (response: R, current: P) => P;
  isLoadingMore?: boolean;
  /** Responses to calls that started before this action are ignored. The value's `init` has the same effect. */
  canceledBy?: ActionMatcher<unknown>;
  /** Actions to dispatch after a successful call. */
  followedBy?: (response: R, payload: T) => readonly Action[];
};

/**
 * Defines a value of a record that is fetched from its source. After a failure, the error's text is stored along with
 * the last value.
 */
export function asyncValue<R, P>({ actionKey, lens }: { actionKey: string; lens: Lens<R, AsyncState<P>> }) {
  const creatorsOf = (ids: RecordIds) => createAsyncActionCreators<P>(actionKey, undefined, ids);

  const callOn = <T, A>({
    call,
    canceledBy,
    followedBy,
    isLoadingMore,
    toPayload,
    when,
  }: CallOptions<P, T, A>) => ({
    effect(ids: RecordIds): StoreEffect<R> {
      const creators = creatorsOf(ids);
      const calls = createCallEffect(creators, {
        isTrigger: when.isFor(ids),
        call,
        followedBy,
        isLoadingMore,
        toPayload,
        toFailure: getFailureMessage,
      });
      const run: StoreEffect<R> = (action$, state$) => calls(action$, state$.pipe(map(lens.get)));
      const isRestarted = matches(creators.init);
      const isDropped = canceledBy?.isFor(ids);
      return restartedBy((action) => isRestarted(action) || isDropped?.(action) === true, run);
    },
  });

  return {
    creatorsOf,
    succeeded: { isFor: (ids: RecordIds) => matches(creatorsOf(ids).succeed) },
    /** Updates the value with the actions of its calls. */
    stateUpdates: { reducer: (ids: RecordIds) => createCombinedReducer(creatorsOf(ids), lens) },
    callOn,
    /** Replaces the value by the response. */
    fetchOn: <T>(when: ActionMatcher<T>, call: (payload: T) => P | Promise<P>) =>
      callOn({ when, call, toPayload: (response) => response }),
  };
}
