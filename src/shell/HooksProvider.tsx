import type { PropsWithChildren } from 'react';
import { useAppResume } from '@/core/query/useAppResume';
import { useKeepAccountCurrent } from '@/customer/account/useKeepAccountCurrent';
import { useRemoteConfigListener } from './hooks/useRemoteConfigListener';
import { useSyncLanguage } from './hooks/useSyncLanguage';
import { useSyncLastZoneInfo } from './hooks/useSyncLastZoneInfo';

/** Calls the hooks that stay active while the app runs. */
export function HooksProvider({ children }: PropsWithChildren) {
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useKeepAccountCurrent();
  useAppResume();
  useSyncLanguage();
  return children;
}
