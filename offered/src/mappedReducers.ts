import type { Action, AsyncActionTypes } from './actionTypes';
import type { APIResult } from './apiResult';
import { errorAPIResult, isSuccessAction, loadingAPIResult, successAPIResult } from './apiResult';
import { type AsyncReducers, type CaseReducerEntry, createAsyncCaseReducers } from './caseReducers';

/* Reducers for a property that holds a request's result for each id. An action sets the result for its own id. */

type ResultsById<K extends string> = Record<K, Record<string, APIResult>>;

const setResult = <K extends string, S extends ResultsById<K>>(
  state: S,
  key: K,
  { id }: Action,
  result: APIResult,
): S => (id === undefined ? state : { ...state, [key]: { ...state[key], [id]: result } });

export const mappedLoadingReducer =
  <K extends string>(key: K) =>
  <S extends ResultsById<K>>(state: S, action: Action): S =>
    setResult(state, key, action, loadingAPIResult());

export const mappedSuccessReducer =
  <K extends string>(key: K) =>
  <S extends ResultsById<K>>(state: S, action: Action): S =>
    isSuccessAction(action) ? setResult(state, key, action, successAPIResult(action.value)) : state;

export const mappedErrorReducer =
  <K extends string>(key: K) =>
  <S extends ResultsById<K>>(state: S, action: Action): S =>
    setResult(state, key, action, errorAPIResult(action.error));

export const mappedAsyncReducer = <S extends ResultsById<K>, K extends string>(
  types: AsyncActionTypes,
  key: K,
  overrides?: Partial<AsyncReducers<NoInfer<S>>>,
): CaseReducerEntry<S>[] =>
  createAsyncCaseReducers<S>(
    types,
    {
      loading: mappedLoadingReducer(key),
      success: mappedSuccessReducer(key),
      error: mappedErrorReducer(key),
    },
    overrides,
  );
