import { useEffect, useRef } from 'react';
import { logError } from '@/core/logging/console';
import { useStoreFlag } from '@/core/store/flags';
import { fetchAndSyncLocale } from './access';
import type { Locale } from './locale';

/** Returns the current locale; nothing until it has been built for the first time. */
export function useLocale(): Locale | undefined {
  const locale = useStoreFlag('locale');
  const isKnownAtFirst = useRef(locale !== undefined);
  useEffect(() => {
    if (!isKnownAtFirst.current) fetchAndSyncLocale().catch(logError);
  }, []);
  return locale;
}
