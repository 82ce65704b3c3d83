import type { PropsWithChildren } from 'react';
import { useAppResume } from '@/core/query/useAppResume';
import { useCurrentAccount } from '@/customer/account/useCurrentAccount';
import { useLanguage } from './hooks/useLanguage';
import { useRemoteConfigListener } from './hooks/useRemoteConfigListener';
import { useSyncLastZoneInfo } from './hooks/useSyncLastZoneInfo';

/** Calls the hooks that stay active while the app runs. */
export function HooksProvider({ children }: PropsWithChildren) {
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useCurrentAccount();
  useAppResume();
  useLanguage();
  return children;
}
