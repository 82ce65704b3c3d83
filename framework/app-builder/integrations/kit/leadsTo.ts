import type { Action, Metadata } from '@framework/app-builder/store/actions';
import { concatMap, filter, withLatestFrom } from 'rxjs';
import type { Behaviour } from './behaviour';
import type { Recognisable } from './recordActions';

/** Lets an action lead to further ones, which are made from the record as that action has left it. */
export const leadsTo = <R, P>(
  action: Recognisable<P>,
  next: (payload: P, record: R, ids: Metadata) => readonly Action[],
): Behaviour<R> => ({
  effect: (ids) => (action$, state$) =>
    action$.pipe(
      filter(action.isFor(ids)),
      withLatestFrom(state$),
      concatMap(([{ payload }, record]) => next(payload, record, ids)),
    ),
});
