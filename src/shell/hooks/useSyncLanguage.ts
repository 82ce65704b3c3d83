import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { syncLocaleLanguage } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import type { Dispatch } from '@/core/store/actionTypes';
import { useStoreFlag } from '@/core/store/flags';

/** Imported lazily to keep the first bundle small. */
const refetchLocalizedData = async (dispatch: Dispatch): Promise<void> =>
  (await import('./refetchLocalizedData')).refetchLocalizedData(dispatch);

/** Updates the app when the device's language changes. */
export function useSyncLanguage(): void {
  const dispatch = useDispatch();
  const language = useStoreFlag('locale')?.language;
  const previousLanguage = useRef(language);
  useEffect(() => watchResume(() => syncLocaleLanguage().catch(logError)), []);
  useEffect(() => {
    const hasChanged = previousLanguage.current !== undefined && previousLanguage.current !== language;
    previousLanguage.current = language;
    if (hasChanged) refetchLocalizedData(dispatch).catch(logError);
  }, [dispatch, language]);
}
