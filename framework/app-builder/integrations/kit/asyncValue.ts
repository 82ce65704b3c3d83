import { createAsyncActionCreators, createCombinedReducer } from '@framework/app-builder/async/asyncFamily';
import type { AsyncState } from '@framework/app-builder/async/asyncState';
import { failureText } from '@framework/app-builder/async/failureText';
import { runCalls } from '@framework/app-builder/async/runCalls';
import { type Action, type Metadata, matches } from '@framework/app-builder/store/actions';
import { restartedBy, type StoreEffect } from '@framework/app-builder/store/effects';
import type { Lens } from '@framework/app-builder/store/lenses';
import { map } from 'rxjs';
import type { Recognisable } from './recordActions';

type CallOptions<P, T, R> = {
  when: Recognisable<T>;
  /** Gets the payload of the action, with the implementation in it, and the value as it is at that moment. */
  call: (asked: T, current: P) => R | Promise<R>;
  /** What the answer makes of the value as it is by then. */
  toPayload: (answer: R, current: P) => P;
  isLoadingMore?: boolean;
  /** After such an action no call that began before it counts. */
  droppedBy?: Recognisable<unknown>;
  /** What is to happen after a call that went well. */
  followedBy?: (answer: R, asked: T) => readonly Action[];
};

/** A value of a record that the implementation is asked for. A failure is kept as text, beside the last value. */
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
      const calls = runCalls(creatorsOf(ids), {
        isTrigger: when.isFor(ids),
        call,
        followedBy,
        isLoadingMore,
        toPayload,
        toFailure: failureText,
      });
      const run: StoreEffect<R> = (action$, state$) => calls(action$, state$.pipe(map(lens.get)));
      return droppedBy ? restartedBy(droppedBy.isFor(ids), run) : run;
    },
  });

  return {
    creatorsOf,
    succeeded: { isFor: (ids: Metadata) => matches(creatorsOf(ids).succeed) },
    /** The value as its calls report it. */
    reported: { reducer: (ids: Metadata) => createCombinedReducer(creatorsOf(ids), lens) },
    answers,
    /** An answer takes the place of the value. */
    fetches: <T>(when: Recognisable<T>, call: (asked: T) => P | Promise<P>) =>
      answers({ when, call, toPayload: (answer) => answer }),
  };
}
