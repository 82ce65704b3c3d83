import { createAsyncActionCreators, createCombinedReducer } from '@framework/app-builder/async/asyncFamily';
import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { failureText } from '@framework/app-builder/async/failureText';
import { runCalls } from '@framework/app-builder/async/runCalls';
import { type Action, type Metadata, matches } from '@framework/app-builder/store/actions';
import { restartedBy, type StoreEffect } from '@framework/app-builder/store/effects';
import type { Lens } from '@framework/app-builder/store/lenses';
import { map } from 'rxjs';
import type { Recognisable } from './recordActions';

/**
 * A call to the implementation of a record: the action that starts it, and the way in which its response changes a
 * value of the record.
 */
type CallOptions<P, T, R> = {
  when: Recognisable<T>;
  /** Gets the payload of the action, which includes the implementation, and the current value. */
  call: (asked: T, current: P) => R | Promise<R>;
  /** Makes the new value from the response and the value as it is by then. */
  toPayload: (response: R, current: P) => P;
  isLoadingMore?: boolean;
  /** After this action, the calls that began before it no longer count. The same holds after the value's `init`. */
  droppedBy?: Recognisable<unknown>;
  /** Actions to dispatch after a call that succeeded. */
  followedBy?: (response: R, asked: T) => readonly Action[];
};

/** A value of a record that is fetched from the implementation. The text of a failure is kept beside the last value. */
export function asyncValue<R, P>({ actionKey, lens }: { actionKey: string; lens: Lens<R, AsyncState<P>> }) {
  const creatorsOf = (ids: Metadata) => createAsyncActionCreators<P>(actionKey, undefined, ids);

  const answers = <T, A>({
    call,
    droppedBy,
    followedBy,
    isLoadingMore,
    toPayload,
    when,
  }: CallOptions<P, T, A>) => ({
    effect(ids: Metadata): StoreEffect<R> {
      const creators = creatorsOf(ids);
      const calls = runCalls(creators, {
        isTrigger: when.isFor(ids),
        call,
        followedBy,
        isLoadingMore,
        toPayload,
        toFailure: failureText,
      });
      const run: StoreEffect<R> = (action$, state$) => calls(action$, state$.pipe(map(lens.get)));
      const isBegunAnew = matches(creators.init);
      const isDropped = droppedBy?.isFor(ids);
      return restartedBy((action) => isBegunAnew(action) || isDropped?.(action) === true, run);
    },
  });

  return {
    creatorsOf,
    succeeded: { isFor: (ids: Metadata) => matches(creatorsOf(ids).succeed) },
    /** Lets the value follow the reports of its calls. */
    reported: { reducer: (ids: Metadata) => createCombinedReducer(creatorsOf(ids), lens) },
    answers,
    /** Lets a response take the place of the value. */
    fetches: <T>(when: Recognisable<T>, call: (asked: T) => P | Promise<P>) =>
      answers({ when, call, toPayload: (response) => response }),
  };
}
