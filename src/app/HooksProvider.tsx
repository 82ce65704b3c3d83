import type { PropsWithChildren } from 'react';
import { useMissingAccount } from '@/customer/account/useMissingAccount';
import { useRemoteConfigListener } from './hooks/useRemoteConfigListener';
import { useSyncLastZoneInfo } from './hooks/useSyncLastZoneInfo';

/** Runs what must run as long as the app does. */
export function HooksProvider({ children }: PropsWithChildren) {
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useMissingAccount();
  return children;
}
