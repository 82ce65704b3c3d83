import { logError } from '@/core/logging/console';
import {
  type ActionArgs,
  awaitableAsyncActionWithError,
  awaitableAsyncGraphQLAction,
} from './awaitableActions';
import { createLoggedDispatch } from './loggedDispatch';

/** Runs work in the background. Throws synchronously if there is none. */
export function asyncAction<T>(work: T | Promise<T>, ...actionArgs: ActionArgs<NoInfer<T>>): void {
  const [types, dispatch, actionName, actionData] = actionArgs;
  if (!work) {
    createLoggedDispatch(dispatch, types, actionName).start(actionData);
    throw new Error('Invalid promise.');
  }
  awaitableAsyncActionWithError(work, ...actionArgs).catch(logError);
}

/** Runs a GraphQL request in the background. */
export function asyncGraphQLAction<T>(
  work: Promise<T>,
  ...actionArgs: ActionArgs<NonNullable<NoInfer<T>>>
): void {
  awaitableAsyncGraphQLAction(work, ...actionArgs).catch(logError);
}

export const asyncGraphQLSpecificAction = asyncGraphQLAction;
