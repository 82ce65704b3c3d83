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

/** Wraps a screen's query function for the cache. Remote configuration may make equal calls share one request. */
export function useQueryFn<C, T>(options: Options<C, T>): (context: C) => Promise<T | null> {
  const { mutex_enabled } = useStoreFlag('remoteConfig');
  const queryFn = logQueryFn(options);
  return mutex_enabled ? mutexQueryFn({ queryFn, queryKey: options.queryKey }) : queryFn;
}
