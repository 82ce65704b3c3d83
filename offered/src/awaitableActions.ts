import { duringSession } from '@/core/session/session';
import type { AsyncActionTypes, Dispatch } from './actionTypes';
import { promiseGuard } from './guards';
import { createLoggedDispatch } from './loggedDispatch';

/*
 * Functions that run work and dispatch its start, and its result or failure. Failures are reported, but only thrown
 * where a comment says so. Work that is still pending when its customer signs out has no result.
 */

type Work<T> = T | Promise<T>;
export type ActionArgs<T> = [
  types: AsyncActionTypes<T>,
  dispatch: Dispatch,
  actionName?: string,
  actionData?: unknown,
];

const isPromise = promiseGuard();

/** Narrows work to a promise; other objects with a `then` count as results. */
const isPending = <T>(work: Work<T>): work is Promise<T> => isPromise(work);

function bindActions<T>(...[types, dispatch, actionName, actionData]: ActionArgs<T>) {
  const { start, done, error } = createLoggedDispatch(dispatch, types, actionName);
  return {
    start: () => start(actionData),
    done,
    fail: (failure: unknown) => error(failure, { actionData }),
  };
}

/** Throws for an empty response, which means that the service was not reached. */
function requireResponse<T>(response: T, actionName = ''): NonNullable<T> {
  if (!response) throw new Error(`${actionName}: Network Error`);
  return response;
}

export async function awaitableAsyncActionWithError<T>(
  work: Work<T>,
  ...actionArgs: ActionArgs<NoInfer<T>>
): Promise<{ data?: T; error?: unknown }> {
  const { start, done, fail } = bindActions(...actionArgs);
  try {
    start();
    const data = isPending(work) ? await duringSession(work) : work;
    done(data);
    return { data, error: undefined };
  } catch (error) {
    fail(error);
    return { data: undefined, error };
  }
}

export async function awaitableAsyncAction<T>(
  work: Work<T>,
  ...actionArgs: ActionArgs<NoInfer<T>>
): Promise<T | undefined> {
  return (await awaitableAsyncActionWithError(work, ...actionArgs)).data;
}

/** Runs work whose failure the caller handles. Rejects if it fails. */
export async function throwingAsyncAction<T>(
  work: Promise<T>,
  ...actionArgs: ActionArgs<NoInfer<T>>
): Promise<T> {
  const { start, done, fail } = bindActions(...actionArgs);
  try {
    start();
    const data = await duringSession(work);
    done(data);
    return data;
  } catch (error) {
    fail(error);
    throw error;
  }
}

/** Runs a GraphQL request that the caller can await. With `rethrow`, it rejects if the request fails. */
export async function awaitableAsyncGraphQLAction<T>(
  work: Promise<T>,
  types: AsyncActionTypes<NonNullable<NoInfer<T>>>,
  dispatch: Dispatch,
  actionName?: string,
  actionData?: unknown,
  rethrow = false,
): Promise<NonNullable<T> | undefined> {
  const { start, done, fail } = bindActions(types, dispatch, actionName, actionData);
  try {
    start();
    const response = requireResponse(await duringSession(work), actionName);
    done(response);
    return response;
  } catch (error) {
    fail(error);
    if (rethrow) throw error;
    return undefined;
  }
}
