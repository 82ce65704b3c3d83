import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { restoreIcon } from './updateIcon';

/** Makes sure that the store holds the selected icon, for screens that a link may open before all others. */
export function useRestoredIcon(): void {
  const dispatch = useDispatch();
  const isKnown = useStoreFlag('activeIconId') !== undefined;
  useEffect(() => {
    if (!isKnown) restoreIcon(dispatch).catch(logError);
  }, [dispatch, isKnown]);
}
