import { useEffect, useRef } from 'react';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { fetchAndSyncLocale } from './getLocale';
import type { Locale } from './locale';

/** Returns the current locale, or undefined until the first one is built. */
export function useLocale(): Locale | undefined {
  const locale = useStoreFlag('locale');
  const wasCached = useRef(locale !== undefined);
  useEffect(() => {
    if (!wasCached.current) fetchAndSyncLocale().catch(logError);
  }, []);
  return locale;
}
