import type { Locale } from '@/core/locale/locale';
import { logError } from '@/core/logging/console';
import type { TranslationTable } from './tables/en';

/** The tables beside English. They are fetched only where they are read, so that other regions start sooner. */
export const regionTables: { ja?: TranslationTable } = {};

/** Brings in what `updateTranslations` needs for the region. Should that fail, the texts stay English. */
export async function loadTables({ isJPRegion }: Pick<Locale, 'isJPRegion'>): Promise<void> {
  if (!isJPRegion || regionTables.ja) return;
  try {
    regionTables.ja = (await import('./tables/ja')).ja;
  } catch (error) {
    logError(error);
  }
}
