import { isObject } from '@framework/guards/isObject';
import type { Language } from '@services/seed/localizedText';

/** A value in the two languages of the magazine. */
type Bilingual<T> = Record<Language, T>;

export type BilingualText = Bilingual<string>;

export const bilingual = (en: string, ja: string): BilingualText => ({ en, ja });

/** Japanese letters are wider, and are set in a smaller size. */
export const bilingualSize = (en: number, ja: number): Bilingual<number> => ({ en, ja });

const isBilingual = (value: unknown): value is Bilingual<unknown> =>
  isObject(value) && 'en' in value && 'ja' in value;

/** Converts a record to JSON in one language. */
export const toLocalizedJson = (language: Language, record: object): string =>
  JSON.stringify(record, (_name, value: unknown) => (isBilingual(value) ? value[language] : value));
