import { type MutationKey, type UseMutationOptions, useMutation } from '@tanstack/react-query';
import { augmentError } from '@/core/logging/augmentError';
import { logTransaction } from '@/core/logging/breadcrumbs';
import { queryClient } from '@/core/query/queryClient';
import { duringSession } from '@/core/session/session';
import { getKeyParts } from './logQueryFn';

type Options<T, V> = Omit<UseMutationOptions<T, Error, V>, 'mutationKey' | 'mutationFn'> & {
  hideLog?: boolean;
};

/** Returns a mutation and its state. The key is its name in logs and errors. */
export function useCustomMutation<T, V = void>(
  mutationKey: MutationKey,
  mutationFn: (variables: V) => Promise<T>,
  { hideLog, ...options }: Options<T, V> = {},
) {
  return useMutation({
    ...options,
    mutationFn: logMutationFn({ mutationFn, mutationKey, hideLog }),
    mutationKey,
  });
}

/** Runs a mutation outside of a component. Logs and reports contain its `variables`. */
export const runMutation = <T>(
  mutationKey: MutationKey,
  variables: unknown,
  mutationFn: () => Promise<T>,
): Promise<T> =>
  queryClient
    .getMutationCache()
    .build(queryClient, { mutationFn: logMutationFn({ mutationFn, mutationKey }), mutationKey })
    .execute(variables);

type Logged<V, T> = {
  mutationFn: (variables: V) => Promise<T>;
  mutationKey: MutationKey;
  hideLog?: boolean;
};

/** Adds breadcrumbs around a mutation's function and names the mutation in its failures. */
const logMutationFn =
  <V, T>({ mutationFn, mutationKey, hideLog }: Logged<V, T>) =>
  async (mutationVariables: V): Promise<T> => {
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
      const pending = mutationFn(mutationVariables);
      // Data on the device stays when the customer changes, so such a mutation may outlast the session.
      const mutationData = await (mutationKey[0] === 'local' ? pending : duringSession(pending));
      log('done', { mutationData });
      return mutationData;
    } catch (error) {
      throw augmentError(`${name}: Error running mutation.`, error, { prepend: true });
    }
  };
