import type { Locale } from '@/core/locale/locale';
import { logError } from '@/core/logging/console';
import type { TranslationTable } from './tables/en';

/** The text tables besides English. They load only in their own region, so that the app starts sooner elsewhere. */
export const regionTables: { ja?: TranslationTable } = {};

/** Loads the region's table. If that fails, the texts stay English. */
export async function loadTables({ isJPRegion }: Pick<Locale, 'isJPRegion'>): Promise<void> {
  if (!isJPRegion || regionTables.ja) return;
  try {
    regionTables.ja = (await import('./tables/ja')).ja;
  } catch (error) {
    logError(error);
  }
}
