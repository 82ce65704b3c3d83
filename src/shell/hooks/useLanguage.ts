import { useEffect, useRef } from 'react';
import { useDispatch } from 'react-redux';
import { followLanguage } from '@/core/locale/access';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import type { Dispatch } from '@/core/store/actionTypes';
import { useStoreFlag } from '@/core/store/flags';

/** Imported lazily, since the first screen must not wait for the shop. */
async function refetchTexts(dispatch: Dispatch): Promise<void> {
  const texts = await import('./refetchTexts');
  await texts.refetchTexts(dispatch);
}

/** Sets the app's language to the device's, even if that changes while the app is open. */
export function useLanguage(): void {
  const dispatch = useDispatch();
  const language = useStoreFlag('locale')?.language;
  const previousLanguage = useRef(language);
  useEffect(() => watchResume(() => followLanguage().catch(logError)), []);
  useEffect(() => {
    const hasChanged = previousLanguage.current !== undefined && previousLanguage.current !== language;
    previousLanguage.current = language;
    if (hasChanged) refetchTexts(dispatch).catch(logError);
  }, [dispatch, language]);
}
