/** The feed's own texts in English, used until an app registers its translations. */
export const englishTexts = {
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

type Word = keyof typeof englishTexts;

type Words = {
  /** Returns the app's language, by the name that editors use for translated texts. */
  getLanguage: () => string;
  /** Returns the translation of one of the feed's own texts. */
  getWord: (word: Word) => string;
};

let words: Words = { getLanguage: () => 'en', getWord: (word) => englishTexts[word] };

export const getLanguage = (): string => words.getLanguage();

export const translate = (word: Word): string => words.getWord(word);

/** Sets the app's language and translations for the feed. */
export function registerTranslations(ofApp: Words): void {
  words = ofApp;
}
