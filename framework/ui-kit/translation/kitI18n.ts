import { TranslationEngine } from '@framework/i18n/engine';
import { I18nHelper } from '@framework/i18n/I18nHelper';
import * as en from './en';

/** With the month as a word: 9/4 is another day on the other side of the ocean. */
const DATE_FORM = { day: 'numeric', month: 'short', year: 'numeric' } as const;

class KitI18n extends I18nHelper {
  date(date: Date): string {
    return date.toLocaleDateString(this.currentLocale(), DATE_FORM);
  }
}

/** The kit's texts, and its forms of numbers, money and dates: English, whatever language the app speaks. */
export const kitI18n = new KitI18n(new TranslationEngine());
export default kitI18n;

export const translationAssets = { en };

/** Names every text of the kit: `kitI18n.string(translationKeys.tarvik.cart.error)`. */
export const translationKeys = kitI18n.addTranslations({ en: en.keys });
