import type { QueryKey } from '@tanstack/react-query';
import { useStoreFlag } from '@/core/store/flags';
import type { Result } from './answer';
import { logQueryFn } from './logQueryFn';
import { mutexQueryFn } from './mutexQueryFn';

type Options<C, T> = {
  queryFn: (context: C) => Result<T> | Promise<Result<T>>;
  queryKey: QueryKey;
  hideLog?: boolean;
};

/** A screen's query function as the cache calls it; remote configuration may have it share its calls. */
export function useQueryFn<C, T>(options: Options<C, T>): (context: C) => Promise<T | null> {
  const { mutex_enabled } = useStoreFlag('remoteConfig');
  const queryFn = logQueryFn(options);
  return mutex_enabled ? mutexQueryFn({ queryFn, queryKey: options.queryKey }) : queryFn;
}
