import type { Action } from './actions';
import { safely } from './safely';

export type Updater<S> = (state: S) => S;

/** What an action makes of the state. One that changes nothing gives back the very same state. */
export type ActionReducer<S> = (action: Action) => Updater<S>;

const unchanged = <S>(state: S): S => state;

export const on =
  <S, A extends Action>(
    isMeant: (action: Action) => action is A,
    handler: (action: A) => Updater<S>,
  ): ActionReducer<S> =>
  (action) =>
    isMeant(action) ? handler(action) : unchanged;

/** Each one gets what the one before it left. One that fails leaves that as it is. */
export const combineActionReducers =
  <S>(...reducers: readonly ActionReducer<S>[]): ActionReducer<S> =>
  (action) =>
  (state) =>
    reducers.reduce(
      (current, reducer) =>
        safely(`A reducer of "${action.actionKey}"`, () => reducer(action)(current), current),
      state,
    );
