import type { Action, RecordIds } from '@framework/app-builder/store/actions';
import { concatMap, filter, withLatestFrom } from 'rxjs';
import type { Behavior } from './behavior';
import type { ActionMatcher } from './recordActions';

/** Dispatches further actions after an action, created from the record as the reducers have left it. */
export const dispatchAfter = <R, P>(
  action: ActionMatcher<P>,
  next: (payload: P, record: R, ids: RecordIds) => readonly Action[],
): Behavior<R> => ({
  effect: (ids) => (action$, state$) =>
    action$.pipe(
      filter(action.isFor(ids)),
      withLatestFrom(state$),
      concatMap(([{ payload }, record]) => next(payload, record, ids)),
    ),
});
