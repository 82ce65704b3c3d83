import type { Language } from '@/core/locale/regionSettings';
import { en, type TranslationTable } from './tables/en';

type LanguageSettings = {
  /** The shop's code for the language. */
  shopCode: 'EN' | 'JA';
  /** The shop's name for the option of sizes, in lower case. */
  sizeOption: string;
  /** Loads the app's strings; only the English ones are in the first bundle. */
  loadTranslationTable: () => Promise<TranslationTable>;
};

export const languages: Record<Language, LanguageSettings> = {
  en: { shopCode: 'EN', sizeOption: 'size', loadTranslationTable: async () => en },
  ja: {
    shopCode: 'JA',
    sizeOption: 'サイズ',
    loadTranslationTable: async () => (await import('./tables/ja')).ja,
  },
};
