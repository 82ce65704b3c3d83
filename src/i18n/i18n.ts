import { TranslationEngine } from '@framework/i18n/engine';
import { I18nHelper } from '@framework/i18n/I18nHelper';
import { getLocales, setTextLanguage } from '@platform/localization';
import type { Locale } from '@/core/locale/locale';
import { regionTables } from './loadTables';
import { en } from './tables/en';

export { loadTables } from './loadTables';

export const i18n = new I18nHelper(new TranslationEngine());
export default i18n;

/** Names every text: `i18n.string(keys.pdp.addToBag)`. Replaced with the tables, so read it anew at each use. */
export let keys = i18n.addTranslations({ en });
export { keys as translationKeys };

/** The first of the device's languages that is offered, whatever its country: "en-GB" finds "en". */
export function findBestLanguage(offered: string[]): string | undefined {
  return getLocales()
    .map(({ languageTag, languageCode }) =>
      offered.find((language) => language === languageTag || language === languageCode),
    )
    .find((language) => language !== undefined);
}

/** Speaks Japanese to shoppers of the Japanese region who prefer it to English, and English to all others. */
export function updateTranslations({ isJPRegion }: Pick<Locale, 'isJPRegion'>): void {
  const tables = isJPRegion ? { en, ...regionTables } : { en };
  i18n.setLocale(findBestLanguage(Object.keys(tables)) ?? 'en-US');
  setTextLanguage(i18n.currentLocale());
  keys = i18n.addTranslations(tables);
}
