import type { AsyncActionTypes } from './actionTypes';
import type { APIResult } from './apiResult';
import { asyncReducer, persistentError, persistentLoading } from './asyncReducers';
import type { CaseReducerEntry } from './caseReducers';

/** Returns the reducers of an asynchronous action whose field keeps its value during a refetch and after a failure. */
export const keepValueUntilSuccess = <S extends Record<K, APIResult>, K extends string>(
  types: AsyncActionTypes,
  key: K,
): CaseReducerEntry<S>[] =>
  asyncReducer<S, K>(types, key, { loading: persistentLoading(key), error: persistentError(key) });
