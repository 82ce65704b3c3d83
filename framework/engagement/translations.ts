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

export type FeedString = keyof typeof englishStrings;
