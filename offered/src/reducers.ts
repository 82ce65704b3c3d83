import type { AsyncActionTypes } from './actionTypes';
import type { APIResult } from './apiResult';
import { type AsyncReducers, type CaseReducerEntry, createAsyncCaseReducers } from './caseReducers';

export const isEmptyResult = ({ loading, error, value }: APIResult): boolean =>
  !loading && error === undefined && value === undefined;

export const clearErrorResult = <T>(result: APIResult<T>): APIResult<T> => ({ ...result, error: undefined });

export const initializeReducer =
  <S>(state: S) =>
  (): S =>
    state;

const returnState = <S>(state: S): S => state;

/** Returns the entries of an asynchronous action without a field. By default, they change nothing. */
export const asyncKeylessReducer = <S>(
  types: AsyncActionTypes,
  overrides?: Partial<AsyncReducers<NoInfer<S>>>,
): CaseReducerEntry<S>[] =>
  createAsyncCaseReducers<S>(
    types,
    { loading: returnState, success: returnState, error: returnState },
    overrides,
  );
