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

/** The reducers that the store's slices are made of. None of them changes the state object that it is given. */

type Slots<K extends string> = Record<K, APIResult>;

const keepState = <S>(state: S): S => state;

export const loadingReducer =
  <K extends string>(key: K) =>
  <S extends Slots<K>>(state: S): S => ({ ...state, [key]: loadingAPIResult() });

/** Puts the action's value into the slot. Without a value the slot stays as it is, also its `loading`. */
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

/** Marks slots as loading but keeps their values, so that screens show them while they are refetched. */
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

/** The row for actions that name the member they set. */
export const keyValueReducer = <S extends object>(type: string): ReducerRow<S> => [
  type,
  (state, { key, value }) => (key === undefined ? state : { ...state, [key]: value }),
];

/** The rows of one asynchronous step that fills a slot. */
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

/** The rows of a step without a slot; a missing reducer changes nothing. */
export const asyncKeylessReducer = <S>(
  types: AsyncActionTypes,
  overrides?: Partial<StepReducers<NoInfer<S>>>,
): ReducerRow<S>[] =>
  createStepRows<S>(types, { loading: keepState, success: keepState, error: keepState }, overrides);

/** A slice's reducer, from a table of action types. */
export function mapReducers<S>(table: Readonly<Record<string, Reducer<S>>>, initialState: S) {
  const reducers = new Map(Object.entries(table));
  return (state: S = initialState, action: Action): S => reducers.get(action.type)?.(state, action) ?? state;
}

const isRow = <S>(item: ReducerRow<S> | ReducerRow<S>[]): item is ReducerRow<S> =>
  typeof item[0] === 'string';

/**
 * A slice's reducer, from rows and lists of rows; of two rows for one type the later one counts. Name the slice's
 * state at the call: the rows are then checked against it.
 */
export const mapReducersArray = <S>(
  rows: readonly (ReducerRow<S> | ReducerRow<S>[])[] | undefined,
  initialState: S,
) =>
  mapReducers<S>(
    Object.fromEntries(rows?.flatMap((item) => (isRow(item) ? [item] : item)) ?? []),
    initialState,
  );
