import type { Language } from '@/core/locale/regionFacts';
import { logError } from '@/core/logging/console';
import { languages } from './languages';
import { en, type TranslationTable } from './tables/en';

/** The texts that have loaded. */
export const tables: { en: TranslationTable } & { [Name in Language]?: TranslationTable } = { en };

/** Loads a language's texts. If that fails, the app speaks English. */
export async function loadTables({ language }: { language: Language }): Promise<void> {
  try {
    tables[language] ??= await languages[language].loadTexts();
  } catch (error) {
    logError(error);
  }
}
