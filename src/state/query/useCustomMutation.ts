import {
  type MutationFunctionContext,
  type MutationKey,
  type UseMutationOptions,
  useMutation,
} from '@tanstack/react-query';
import { augmentError } from '@/core/logging/augmentError';
import { logTransaction } from '@/core/logging/breadcrumbs';
import { duringSession } from '@/core/session/session';
import { getKeyParts } from './logQueryFn';
import { type Result, toCacheData } from './queryResponse';

type Options<T, V> = Omit<UseMutationOptions<T | null, Error, V>, 'mutationKey' | 'mutationFn'> & {
  hideLog?: boolean;
};

/** Returns a mutation and its state. The key is its name in logs and errors. */
export function useCustomMutation<T, V = void>(
  mutationKey: MutationKey,
  mutationFn: (variables: V, context: MutationFunctionContext) => Result<T> | Promise<Result<T>>,
  { hideLog, ...options }: Options<T, V> = {},
) {
  const mutation = useMutation<T | null, Error, V>({
    ...options,
    mutationFn: logMutationFn({ mutationFn, mutationKey, hideLog }),
    mutationKey,
  });
  return { ...mutation, mutationKey };
}

type Logged<V, C, T> = {
  mutationFn: (variables: V, context: C) => Result<T> | Promise<Result<T>>;
  mutationKey: MutationKey;
  hideLog?: boolean;
};

/** Adds breadcrumbs around a mutation's function and names the mutation in its failures. */
export const logMutationFn =
  <V, C, T>({ mutationFn, mutationKey, hideLog }: Logged<V, C, T>) =>
  async (mutationVariables: V, context: C): Promise<T | null> => {
    const parts = getKeyParts(mutationKey);
    const name = ['Mutation', ...parts].join(' | ');
    const log = (event: 'start' | 'done', data?: object) => {
      if (hideLog) return;
      logTransaction(`${name} | ${event}`, `mutation.${event}`, {
        ...data,
        mutationKey: parts,
        mutationVariables,
      });
    };
    try {
      log('start');
      const pending = Promise.resolve(mutationFn(mutationVariables, context));
      // Data on the device stays when the customer changes, so such a mutation may outlast the session.
      const mutationData = await (mutationKey[0] === 'local' ? pending : duringSession(pending));
      log('done', { mutationData });
      return toCacheData(mutationData);
    } catch (error) {
      throw augmentError(`${name}: Error running mutation.`, error, { prepend: true });
    }
  };
