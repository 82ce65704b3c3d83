import type { Action } from './actionTypes';

/** The state of an asynchronous result in the store. */
export type APIResult<T = unknown> = { loading: boolean; error?: unknown; value?: T };

export const emptyAPIResult = <T>(): APIResult<T> => ({ loading: false, error: undefined, value: undefined });

export const loadingAPIResult = <T>(): APIResult<T> => ({
  loading: true,
  error: undefined,
  value: undefined,
});

export const successAPIResult = <T>(value: T): APIResult<T> => ({ loading: false, error: undefined, value });

export const errorAPIResult = <T>(error: unknown): APIResult<T> => ({
  loading: false,
  error,
  value: undefined,
});

/** Returns whether a "done" action has a value. Without one, it only reports the end of the work. */
export const isSuccessAction = (action: Action): boolean => action.value !== undefined;
