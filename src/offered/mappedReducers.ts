import type { Action, AsyncActionTypes } from '@/core/store/actionTypes';
import {
  type APIResult,
  errorAPIResult,
  isSuccessAction,
  loadingAPIResult,
  successAPIResult,
} from '@/core/store/apiResult';
import { type AsyncReducers, createAsyncRows, type ReducerRow } from '@/core/store/reducerRows';

/* Reducers for a property with one slot for each id. An action changes the slot of its own id. */

type SlotMaps<K extends string> = Record<K, Record<string, APIResult>>;

const updateEntry = <K extends string, S extends SlotMaps<K>>(
  state: S,
  key: K,
  { id }: Action,
  slot: APIResult,
): S => (id === undefined ? state : { ...state, [key]: { ...state[key], [id]: slot } });

export const mappedLoadingReducer =
  <K extends string>(key: K) =>
  <S extends SlotMaps<K>>(state: S, action: Action): S =>
    updateEntry(state, key, action, loadingAPIResult());

export const mappedSuccessReducer =
  <K extends string>(key: K) =>
  <S extends SlotMaps<K>>(state: S, action: Action): S =>
    isSuccessAction(action) ? updateEntry(state, key, action, successAPIResult(action.value)) : state;

export const mappedErrorReducer =
  <K extends string>(key: K) =>
  <S extends SlotMaps<K>>(state: S, action: Action): S =>
    updateEntry(state, key, action, errorAPIResult(action.error));

export const mappedAsyncReducer = <S extends SlotMaps<K>, K extends string>(
  types: AsyncActionTypes,
  key: K,
  overrides?: Partial<AsyncReducers<NoInfer<S>>>,
): ReducerRow<S>[] =>
  createAsyncRows<S>(
    types,
    {
      loading: mappedLoadingReducer(key),
      success: mappedSuccessReducer(key),
      error: mappedErrorReducer(key),
    },
    overrides,
  );
