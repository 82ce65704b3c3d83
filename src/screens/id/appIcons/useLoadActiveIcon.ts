import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { restoreIcon } from './updateIcon';

/** Loads the selected icon into the store, for screens that a link can open first. */
export function useLoadActiveIcon(): void {
  const dispatch = useDispatch();
  const isRestored = useStoreFlag('activeIconId') !== undefined;
  useEffect(() => {
    if (!isRestored) restoreIcon(dispatch).catch(logError);
  }, [dispatch, isRestored]);
}
