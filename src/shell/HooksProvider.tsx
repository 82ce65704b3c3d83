import type { PropsWithChildren } from 'react';
import { useAppResume } from '@/core/query/useAppResume';
import { useQueryRetries } from '@/core/query/useQueryRetries';
import { useCurrentAccount } from '@/customer/account/useCurrentAccount';
import { useMissingAccount } from '@/customer/account/useMissingAccount';
import { useLanguage } from './hooks/useLanguage';
import { useRemoteConfigListener } from './hooks/useRemoteConfigListener';
import { useSyncLastZoneInfo } from './hooks/useSyncLastZoneInfo';

/** Runs the hooks that work for as long as the app does. */
export function HooksProvider({ children }: PropsWithChildren) {
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useMissingAccount();
  useCurrentAccount();
  useAppResume();
  useQueryRetries();
  useLanguage();
  return children;
}
