import { I18nHelper } from '@framework/i18n/I18nHelper';
import { keys } from './en';

/** Spells out the month, because 9/4 is another day in the US than in Europe. */
const DATE_FORMAT = { day: 'numeric', month: 'short', year: 'numeric' } as const;

class KitI18n extends I18nHelper {
  date(date: Date): string {
    return date.toLocaleDateString(this.currentLocale(), DATE_FORMAT);
  }
}

/**
 * Translates the kit's strings, and formats its numbers, amounts of money, and dates: always in English, regardless of
 * the app's language.
 */
export const kitI18n = new KitI18n();

/** The keys of the kit's strings: `kitI18n.string(translationKeys.tarvik.cart.error)`. */
export const translationKeys = kitI18n.addTranslations({ en: keys });
