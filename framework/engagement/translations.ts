/** The feed's English strings, used until an app registers its translations. */
export const englishStrings = {
  back: 'Back',
  close: 'Close',
  days: 'Days',
  film: 'Film',
  hello: 'Hello',
  hours: 'Hours',
  like: 'Like',
  minutes: 'Minutes',
  new: 'NEW',
  noContent: 'No content found.',
  noStory: 'No Story Found',
  pause: 'Pause',
  play: 'Play',
  share: 'Share',
  when: 'WHEN',
  where: 'WHERE',
  why: 'WHY',
};

type TranslationKey = keyof typeof englishStrings;

type Translations = {
  /** Returns the app's language, by the name that editors use for translations. */
  getLanguage: () => string;
  /** Returns the translation of one of the feed's strings. */
  getText: (key: TranslationKey) => string;
};

let translations: Translations = { getLanguage: () => 'en', getText: (key) => englishStrings[key] };

export const getLanguage = (): string => translations.getLanguage();

export const translate = (key: TranslationKey): string => translations.getText(key);

/** Sets the app's language and translations for the feed. */
export function registerTranslations(appTranslations: Translations): void {
  translations = appTranslations;
}
