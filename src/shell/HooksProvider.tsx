import type { PropsWithChildren } from 'react';
import { useAppResume } from '@/core/query/useAppResume';
import { useCurrentAccount } from '@/customer/account/useCurrentAccount';
import { useRemoteConfigListener } from './hooks/useRemoteConfigListener';
import { useSyncLanguage } from './hooks/useSyncLanguage';
import { useSyncLastZoneInfo } from './hooks/useSyncLastZoneInfo';

/** Calls the hooks that stay active while the app runs. */
export function HooksProvider({ children }: PropsWithChildren) {
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useCurrentAccount();
  useAppResume();
  useSyncLanguage();
  return children;
}
