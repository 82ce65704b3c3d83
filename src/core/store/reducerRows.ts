import type { Action, AsyncActionTypes } from './actionTypes';

/** Written as a method so that a handler may name the type of the value that its action carries. */
export type Reducer<S> = { reduce(state: S, action: Action): S }['reduce'];

/** An action type with the reducer that handles it. */
export type ReducerRow<S> = readonly [type: string, reducer: Reducer<S>];

export type StepReducers<S> = { loading: Reducer<S>; success: Reducer<S>; error: Reducer<S> };

/** The rows of one asynchronous step, with the defaults for reducers that are not overridden. */
export const createStepRows = <S>(
  types: AsyncActionTypes,
  defaults: StepReducers<S>,
  overrides: Partial<StepReducers<S>> = {},
): ReducerRow<S>[] => [
  [types.start, overrides.loading ?? defaults.loading],
  [types.done, overrides.success ?? defaults.success],
  [types.fail, overrides.error ?? defaults.error],
];
