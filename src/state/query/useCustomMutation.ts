import {
  type MutationFunctionContext,
  type MutationKey,
  type UseMutationOptions,
  useMutation,
} from '@tanstack/react-query';
import type { Result } from './answer';
import { logMutationFn } from './logMutationFn';

type Options<T, V> = Omit<UseMutationOptions<T | null, Error, V>, 'mutationKey' | 'mutationFn'> & {
  hideLog?: boolean;
};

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
