import type { PropsWithChildren } from 'react';
import { useRemoteConfigListener } from './hooks/useRemoteConfigListener';
import { useSyncLastZoneInfo } from './hooks/useSyncLastZoneInfo';
import { useMissingAccount } from './session/account/useMissingAccount';

/** Runs what must run as long as the app does. */
export function HooksProvider({ children }: PropsWithChildren) {
  useRemoteConfigListener();
  useSyncLastZoneInfo();
  useMissingAccount();
  return children;
}
