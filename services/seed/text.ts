/** The languages of the shop and its back-ends. */
export type Language = 'en' | 'ja';

/** Returns the language of a tag such as "ja-JP". Shoppers with any other language read English. */
export const toLanguage = (tag: unknown): Language => (String(tag).startsWith('ja') ? 'ja' : 'en');

export type Text = readonly [english: string, japanese: string];

export const text = ({ language }: { language: Language }, [english, japanese]: Text): string =>
  language === 'ja' ? japanese : english;
