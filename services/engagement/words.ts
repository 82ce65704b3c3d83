import { isObject } from '@framework/guards/isObject';
import type { Language } from '@services/seed/text';

/** A value in the two languages of the magazine. */
type InBoth<T> = Record<Language, T>;

export type Words = InBoth<string>;

export const say = (en: string, ja: string): Words => ({ en, ja });

/** Japanese letters are wider, and are set in a smaller size. */
export const size = (en: number, ja: number): InBoth<number> => ({ en, ja });

const isInBoth = (value: unknown): value is InBoth<unknown> =>
  isObject(value) && 'en' in value && 'ja' in value;

/** Converts a record to JSON in one language. */
export const writeIn = (language: Language, record: object): string =>
  JSON.stringify(record, (_name, value: unknown) => (isInBoth(value) ? value[language] : value));
