/** The languages of the shop and its back-ends. */
export type Language = 'en' | 'ja';

/** Returns the language of a tag such as "ja-JP". Shoppers with any other language read English. */
export const toLanguage = (tag: unknown): Language => (String(tag).startsWith('ja') ? 'ja' : 'en');

export type LocalizedText = readonly [english: string, japanese: string];

export const localize = ({ language }: { language: Language }, [english, japanese]: LocalizedText): string =>
  language === 'ja' ? japanese : english;
