import { useEffect } from 'react';
import { useDispatch } from 'react-redux';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { restoreIcon } from './updateIcon';

/** For screens that tell which icon the app wears: a link may open them before anything else. */
export function useRestoredIcon(): void {
  const dispatch = useDispatch();
  const isKnown = useStoreFlag('activeIconId') !== undefined;
  useEffect(() => {
    if (!isKnown) restoreIcon(dispatch).catch(logError);
  }, [dispatch, isKnown]);
}
