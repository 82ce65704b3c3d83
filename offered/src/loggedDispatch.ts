import { logTransaction } from '@/core/logging/breadcrumbs';
import { logSentryError } from '@/core/logging/crashReports';
import { getDataFromError } from '@/core/logging/dataFromError';
import type { AsyncActionTypes, Dispatch } from './actionTypes';

/** Returns the functions that dispatch an asynchronous action and add breadcrumbs to crash reports. */
export function createLoggedDispatch<T>(dispatch: Dispatch, types: AsyncActionTypes<T>, actionName = '') {
  const addBreadcrumb = (event: 'start' | 'done', text: string, data: unknown) => {
    if (actionName) logTransaction(`${text}: ${actionName}`, `action.${event}`, data);
  };
  return {
    start(data?: unknown): void {
      dispatch({ type: types.start, ...(data ? { value: data } : {}) });
      addBreadcrumb('start', 'Start', data);
    },
    /** Null is a result; only `undefined` is omitted from the action. */
    done(data?: T): void {
      dispatch({ type: types.done, ...(data === undefined ? {} : { value: data }) });
      addBreadcrumb('done', 'Done', data);
    },
    error(error: unknown, extra?: Record<string, unknown>): void {
      dispatch({ type: types.fail, error });
      logSentryError(error, actionName, {
        tags: { type: types.fail },
        data: { actionName, actionType: types.fail, ...extra, ...getDataFromError(error) },
      });
    },
  };
}
