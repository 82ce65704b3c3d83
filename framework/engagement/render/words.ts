type Words = {
  /** As editors name it: they may write a text in several. */
  language: string;
  /** The names of the feed's own buttons. */
  back: string;
  close: string;
  like: string;
  pause: string;
  play: string;
  share: string;
};

const english: Words = {
  back: 'Back',
  close: 'Close',
  language: 'en',
  like: 'Like',
  pause: 'Pause',
  play: 'Play',
  share: 'Share',
};

let read = () => english;

export const getWords = (): Words => read();

/** Has the feed speak as the app does. */
export function registerWords(getAppWords: () => Words): void {
  read = getAppWords;
}
