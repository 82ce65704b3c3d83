/** Without an app around it, the feed speaks English. */
const english = {
  back: 'Back',
  close: 'Close',
  days: 'Days',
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

type Word = keyof typeof english;

type Words = {
  /** As editors name it: they may write a text in several. */
  getLanguage: () => string;
  /** What the feed says by itself. */
  getWord: (word: Word) => string;
};

let words: Words = { getLanguage: () => 'en', getWord: (word) => english[word] };

export const getLanguage = (): string => words.getLanguage();

export const getWord = (word: Word): string => words.getWord(word);

/** Has the feed speak as the app does. */
export function registerWords(ofApp: Words): void {
  words = ofApp;
}
