import type { Action } from './actions';
import { safely } from './safely';

export type Updater<S> = (state: S) => S;

/** Returns how an action changes the state. An action that changes nothing returns the same state. */
export type ActionReducer<S> = (action: Action) => Updater<S>;

const unchanged = <S>(state: S): S => state;

export const on =
  <S, A extends Action>(
    isMatch: (action: Action) => action is A,
    handler: (action: A) => Updater<S>,
  ): ActionReducer<S> =>
  (action) =>
    isMatch(action) ? handler(action) : unchanged;

/** Runs reducers one after another, each on the result of the previous one. A reducer that fails changes nothing. */
export const combineActionReducers =
  <S>(...reducers: readonly ActionReducer<S>[]): ActionReducer<S> =>
  (action) =>
  (state) =>
    reducers.reduce(
      (current, reducer) =>
        safely(`A reducer of "${action.actionKey}"`, () => reducer(action)(current), current),
      state,
    );
