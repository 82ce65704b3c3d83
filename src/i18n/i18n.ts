import { I18nHelper } from '@framework/i18n/I18nHelper';
import { getLocales, setTextLanguage } from '@platform/device/localization';
import type { Language } from '@/core/locale/regionSettings';
import { logError } from '@/core/logging/console';
import { languages } from './languages';
import { en, type TranslationTable } from './tables/en';

export const i18n = new I18nHelper();

/**
 * The translation keys: `i18n.string(keys.pdp.addToBag)`. The object is replaced when the translations change, so don't
 * store a copy.
 */
export let keys = i18n.addTranslations({ en });

/** Returns the device's first language that is available. The country doesn't matter: "en-GB" matches "en". */
export function findBestLanguage<L extends string>(available: readonly L[]): L | undefined {
  return getLocales()
    .map(({ languageTag, languageCode }) =>
      available.find((language) => language === languageTag || language === languageCode),
    )
    .find((language) => language !== undefined);
}

/** The loaded translations. */
const tables: { en: TranslationTable } & { [Name in Language]?: TranslationTable } = { en };

/** Loads a language's translations. If that fails, the app stays in English. */
export async function loadTranslations({ language }: { language: Language }): Promise<void> {
  try {
    tables[language] ??= await languages[language].loadTranslationTable();
  } catch (error) {
    logError(error);
  }
}

/** Sets the app's language. English is used until the translations have loaded. */
export function updateTranslations({ language }: { language: Language }): void {
  i18n.setLocale(tables[language] ? language : 'en');
  setTextLanguage(i18n.currentLocale());
  keys = i18n.addTranslations(tables);
}
