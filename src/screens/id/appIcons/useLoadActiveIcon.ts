import { useEffect } from 'react';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { restoreIcon } from './updateIcon';

/** Loads the selected icon into the store, for screens that a link can open first. */
export function useLoadActiveIcon(): void {
  const isRestored = useStoreFlag('activeIconId') !== undefined;
  useEffect(() => {
    if (!isRestored) restoreIcon().catch(logError);
  }, [isRestored]);
}
