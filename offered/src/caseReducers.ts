import type { Action, AsyncActionTypes } from './actionTypes';

/** Written as a method so that a handler can declare the type of its action's value. */
export type Reducer<S> = { reduce(state: S, action: Action): S }['reduce'];

/** An action type with the reducer that handles it. */
export type CaseReducerEntry<S> = readonly [type: string, reducer: Reducer<S>];

export type AsyncReducers<S> = { loading: Reducer<S>; success: Reducer<S>; error: Reducer<S> };

/** Creates the entries of an asynchronous action, with defaults for missing reducers. */
export const createAsyncCaseReducers = <S>(
  types: AsyncActionTypes,
  defaults: AsyncReducers<S>,
  overrides: Partial<AsyncReducers<S>> = {},
): CaseReducerEntry<S>[] => [
  [types.start, overrides.loading ?? defaults.loading],
  [types.done, overrides.success ?? defaults.success],
  [types.fail, overrides.error ?? defaults.error],
];
