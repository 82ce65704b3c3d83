import type { Action, AsyncActionTypes } from './actionTypes';
import type { APIResult } from './apiResult';
import {
  emptyAPIResult,
  errorAPIResult,
  isSuccessAction,
  loadingAPIResult,
  successAPIResult,
} from './apiResult';
import {
  type AsyncReducers,
  type CaseReducerEntry,
  createAsyncCaseReducers,
  type Reducer,
} from './caseReducers';

/* Reducers for a store whose slices hold the results of requests. They never mutate the state. */

type ResultFields<K extends string> = Record<K, APIResult>;

export const loadingReducer =
  <K extends string>(key: K) =>
  <S extends ResultFields<K>>(state: S): S => ({ ...state, [key]: loadingAPIResult() });

/** Stores the action's value in the field. Without a value the field doesn't change, not even its `loading`. */
export const successReducer =
  <K extends string>(key: K) =>
  <S extends ResultFields<K>>(state: S, action: Action): S =>
    isSuccessAction(action) ? { ...state, [key]: successAPIResult(action.value) } : state;

export const errorReducer =
  <K extends string>(key: K) =>
  <S extends ResultFields<K>>(state: S, { error }: Action): S =>
    error === undefined ? state : { ...state, [key]: errorAPIResult(error) };

const updateFields = <K extends string, S extends ResultFields<K>>(
  state: S,
  keys: K[],
  change: Partial<APIResult>,
): S => ({ ...state, ...Object.fromEntries(keys.map((key) => [key, { ...state[key], ...change }])) });

/** Marks fields as loading but preserves their values, so that screens show them during a refetch. */
export const persistentLoading =
  <K extends string>(...keys: K[]) =>
  <S extends ResultFields<K>>(state: S): S =>
    updateFields(state, keys, { loading: true, error: undefined });

/** Marks fields as failed but preserves their values. */
export const persistentError =
  <K extends string>(...keys: K[]) =>
  <S extends ResultFields<K>>(state: S, { error }: Action): S =>
    updateFields(state, keys, { loading: false, error });

export const resetMultiAsyncReducer =
  <K extends string>(...keys: K[]) =>
  <S extends ResultFields<K>>(state: S): S =>
    updateFields(state, keys, emptyAPIResult());

export const resetAsyncReducer = <K extends string>(key: K) => resetMultiAsyncReducer(key);

export const valueReducer =
  <K extends string>(key: K) =>
  <S extends Record<K, unknown>>(state: S, { value }: Action): S => ({ ...state, [key]: value });

/** Returns the entry for actions that name the property they set. */
export const keyValueReducer = <S extends object>(type: string): CaseReducerEntry<S> => [
  type,
  (state, { key, value }) => (key === undefined ? state : { ...state, [key]: value }),
];

/** Returns the entries of an asynchronous action whose result is stored in a field. */
export const asyncReducer = <S extends ResultFields<K>, K extends string>(
  types: AsyncActionTypes,
  key: K,
  overrides?: Partial<AsyncReducers<NoInfer<S>>>,
): CaseReducerEntry<S>[] =>
  createAsyncCaseReducers<S>(
    types,
    { loading: loadingReducer(key), success: successReducer(key), error: errorReducer(key) },
    overrides,
  );

/** Creates a slice's reducer from a table of action types. */
export function mapReducers<S>(table: Readonly<Record<string, Reducer<S>>>, initialState: S) {
  const reducers = new Map(Object.entries(table));
  return (state: S = initialState, action: Action): S => reducers.get(action.type)?.(state, action) ?? state;
}

const isEntry = <S>(item: CaseReducerEntry<S> | CaseReducerEntry<S>[]): item is CaseReducerEntry<S> =>
  typeof item[0] === 'string';

/**
 * Creates a slice's reducer from entries and lists of entries; of two entries for one type the later one counts.
 * Specify the slice's state at the call: the entries are then checked against it.
 */
export const mapReducersArray = <S>(
  entries: readonly (CaseReducerEntry<S> | CaseReducerEntry<S>[])[] | undefined,
  initialState: S,
) =>
  mapReducers<S>(
    Object.fromEntries(entries?.flatMap((item) => (isEntry(item) ? [item] : item)) ?? []),
    initialState,
  );
