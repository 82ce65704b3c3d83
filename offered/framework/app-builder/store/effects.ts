import {
  catchError,
  concat,
  defer,
  EMPTY,
  filter,
  ignoreElements,
  merge,
  Observable,
  of,
  Subject,
  type Subscription,
  startWith,
  switchMap,
  take,
  tap,
} from 'rxjs';
import type { Action } from './actions';

/**
 * Dispatches further actions in response to actions. An effect receives each action after the reducers, with the new
 * state.
 */
export type StoreEffect<S> = (action$: Observable<Action>, state$: Observable<S>) => Observable<Action>;

/**
 * Keeps an effect that fails from breaking the page. The error is logged, and the effect continues with the next
 * action, unless it failed on subscription.
 */
const guarded =
  <S>(effect: StoreEffect<S>): StoreEffect<S> =>
  (action$, state$) => {
    let hasBegun = false;
    const begun = defer(() => {
      hasBegun = true;
      return EMPTY;
    });
    return defer(() => {
      hasBegun = false;
      return merge(effect(action$, state$), begun);
    }).pipe(
      catchError((error, retry) => {
        console.error('An effect of a page failed:', error);
        return hasBegun ? retry : EMPTY;
      }),
    );
  };

export const combineEffects =
  <S>(...effects: readonly StoreEffect<S>[]): StoreEffect<S> =>
  (action$, state$) =>
    merge(...effects.map((effect) => guarded(effect)(action$, state$)));

/** Restarts an effect at each action for which `isEnd` returns true. Pending responses are dropped. */
export const restartedBy =
  <S>(isEnd: (action: Action) => boolean, effect: StoreEffect<S>): StoreEffect<S> =>
  (action$, state$) =>
    action$.pipe(
      filter(isEnd),
      startWith(undefined),
      switchMap(() => effect(action$, state$)),
    );

/**
 * Starts an effect with the first action for which `isStart` returns true, which the effect receives, too. Until then,
 * the effect costs nothing.
 */
export const startedBy =
  <S>(isStart: (action: Action) => boolean, effect: StoreEffect<S>): StoreEffect<S> =>
  (action$, state$) =>
    action$.pipe(
      filter(isStart),
      take(1),
      switchMap((first) => {
        const received$ = new Subject<Action>();
        return merge(
          effect(received$, state$),
          concat(of(first), action$).pipe(tap(received$), ignoreElements()),
        );
      }),
    );

/** Runs a stream for each id while the id is in the list. */
export const forEachId = (
  ids$: Observable<readonly string[]>,
  start: (id: string) => Observable<Action>,
): Observable<Action> =>
  new Observable((subscriber) => {
    const subscriptions = new Map<string, Subscription>();
    const ids = ids$.subscribe({
      next(current) {
        for (const [id, subscription] of subscriptions) {
          if (current.includes(id)) continue;
          subscription.unsubscribe();
          subscriptions.delete(id);
        }
        for (const id of current) {
          if (!subscriptions.has(id))
            subscriptions.set(
              id,
              start(id).subscribe((action) => subscriber.next(action)),
            );
        }
      },
      error: (error) => subscriber.error(error),
    });
    return () => {
      ids.unsubscribe();
      for (const subscription of subscriptions.values()) subscription.unsubscribe();
    };
  });
