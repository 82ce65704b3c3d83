import type { Action, AsyncActionTypes } from './actionTypes';
import {
  type APIResult,
  emptyAPIResult,
  errorAPIResult,
  isSuccessAction,
  loadingAPIResult,
  successAPIResult,
} from './apiResult';
import { createStepRows, type Reducer, type ReducerRow, type StepReducers } from './reducerRows';

/* The reducers that the store's slices consist of. None of them mutates its state. */

type Slots<K extends string> = Record<K, APIResult>;

const keepState = <S>(state: S): S => state;

export const loadingReducer =
  <K extends string>(key: K) =>
  <S extends Slots<K>>(state: S): S => ({ ...state, [key]: loadingAPIResult() });

/** Puts the action's value into the slot. Without a value the slot doesn't change, not even its `loading`. */
export const successReducer =
  <K extends string>(key: K) =>
  <S extends Slots<K>>(state: S, action: Action): S =>
    isSuccessAction(action) ? { ...state, [key]: successAPIResult(action.value) } : state;

export const errorReducer =
  <K extends string>(key: K) =>
  <S extends Slots<K>>(state: S, { error }: Action): S =>
    error === undefined ? state : { ...state, [key]: errorAPIResult(error) };

const updateSlots = <K extends string, S extends Slots<K>>(
  state: S,
  keys: K[],
  change: Partial<APIResult>,
): S => ({ ...state, ...Object.fromEntries(keys.map((key) => [key, { ...state[key], ...change }])) });

/** Marks slots as loading but preserves their values, so that screens show them during a refetch. */
export const persistentLoading =
  <K extends string>(...keys: K[]) =>
  <S extends Slots<K>>(state: S): S =>
    updateSlots(state, keys, { loading: true, error: undefined });

export const persistentError =
  <K extends string>(...keys: K[]) =>
  <S extends Slots<K>>(state: S, { error }: Action): S =>
    updateSlots(state, keys, { loading: false, error });

export const resetMultiAsyncReducer =
  <K extends string>(...keys: K[]) =>
  <S extends Slots<K>>(state: S): S =>
    updateSlots(state, keys, emptyAPIResult());

export const resetAsyncReducer = <K extends string>(key: K) => resetMultiAsyncReducer(key);

export const valueReducer =
  <K extends string>(key: K) =>
  <S extends Record<K, unknown>>(state: S, { value }: Action): S => ({ ...state, [key]: value });

export const initializeReducer =
  <S>(state: S) =>
  (): S =>
    state;

/** Returns the row for actions that name the property they set. */
export const keyValueReducer = <S extends object>(type: string): ReducerRow<S> => [
  type,
  (state, { key, value }) => (key === undefined ? state : { ...state, [key]: value }),
];

/** Returns the rows of one asynchronous step that fills a slot. */
export const asyncReducer = <S extends Slots<K>, K extends string>(
  types: AsyncActionTypes,
  key: K,
  overrides?: Partial<StepReducers<NoInfer<S>>>,
): ReducerRow<S>[] =>
  createStepRows<S>(
    types,
    { loading: loadingReducer(key), success: successReducer(key), error: errorReducer(key) },
    overrides,
  );

/** Returns the rows of a step without a slot; a missing reducer changes nothing. */
export const asyncKeylessReducer = <S>(
  types: AsyncActionTypes,
  overrides?: Partial<StepReducers<NoInfer<S>>>,
): ReducerRow<S>[] =>
  createStepRows<S>(types, { loading: keepState, success: keepState, error: keepState }, overrides);

/** Creates a slice's reducer from a table of action types. */
export function mapReducers<S>(table: Readonly<Record<string, Reducer<S>>>, initialState: S) {
  const reducers = new Map(Object.entries(table));
  return (state: S = initialState, action: Action): S => reducers.get(action.type)?.(state, action) ?? state;
}

const isRow = <S>(item: ReducerRow<S> | ReducerRow<S>[]): item is ReducerRow<S> =>
  typeof item[0] === 'string';

/**
 * Creates a slice's reducer from rows and lists of rows; of two rows for one type the later one counts. Specify the
 * slice's state at the call: the rows are then checked against it.
 */
export const mapReducersArray = <S>(
  rows: readonly (ReducerRow<S> | ReducerRow<S>[])[] | undefined,
  initialState: S,
) =>
  mapReducers<S>(
    Object.fromEntries(rows?.flatMap((item) => (isRow(item) ? [item] : item)) ?? []),
    initialState,
  );
