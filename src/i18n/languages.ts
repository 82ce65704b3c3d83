import type { Language } from '@/core/locale/regionSettings';
import { en, type TranslationTable } from './tables/en';

type LanguageFacts = {
  /** The shop's code for the language. */
  shopCode: 'EN' | 'JA';
  /** The shop's name for the option of sizes, in small letters. */
  sizeOption: string;
  /** Returns the app's texts, which load late for all but English. */
  loadTexts: () => Promise<TranslationTable>;
};

export const languages: Record<Language, LanguageFacts> = {
  en: { shopCode: 'EN', sizeOption: 'size', loadTexts: async () => en },
  ja: { shopCode: 'JA', sizeOption: 'サイズ', loadTexts: async () => (await import('./tables/ja')).ja },
};
