import { useEffect, useRef } from 'react';
import { syncLocaleLanguage } from '@/core/locale/getLocale';
import { logError } from '@/core/logging/console';
import { watchResume } from '@/core/query/resume';
import { useStoreFlag } from '@/core/store/flags';

/** Imported lazily to keep the first bundle small. */
const refetchLocalizedData = async (): Promise<void> =>
  (await import('./refetchLocalizedData')).refetchLocalizedData();

/** Updates the app when the device's language changes. */
export function useSyncLanguage(): void {
  const language = useStoreFlag('locale')?.language;
  const previousLanguage = useRef(language);
  useEffect(() => watchResume(() => syncLocaleLanguage().catch(logError)), []);
  useEffect(() => {
    const hasChanged = previousLanguage.current !== undefined && previousLanguage.current !== language;
    previousLanguage.current = language;
    if (hasChanged) refetchLocalizedData().catch(logError);
  }, [language]);
}
