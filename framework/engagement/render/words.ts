/** The feed's own words in English, which it speaks until an app registers its translations. */
export const englishWords = {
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

type Word = keyof typeof englishWords;

type Words = {
  /** The app's language, by the name that editors use when they write a text in several. */
  getLanguage: () => string;
  /** The translation of one of the feed's own words. */
  getWord: (word: Word) => string;
};

let words: Words = { getLanguage: () => 'en', getWord: (word) => englishWords[word] };

export const getLanguage = (): string => words.getLanguage();

export const getWord = (word: Word): string => words.getWord(word);

/** Gives the feed the app's language and translations. */
export function registerWords(ofApp: Words): void {
  words = ofApp;
}
