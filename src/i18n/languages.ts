import type { Language } from '@/core/locale/regionFacts';
import { en, type TranslationTable } from './tables/en';

type LanguageFacts = { shopCode: 'EN' | 'JA'; loadTexts: () => Promise<TranslationTable> };

/** The shop's code for each language, and the app's texts in it, which load late for all but English. */
export const languages: Record<Language, LanguageFacts> = {
  en: { shopCode: 'EN', loadTexts: async () => en },
  ja: { shopCode: 'JA', loadTexts: async () => (await import('./tables/ja')).ja },
};
