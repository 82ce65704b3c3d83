/* The code of all feeds and stories, which loads as a whole with the first of them. */

export { TarvikFeed, TarvikStacked } from './TarvikFeed';
export { TarvikStory } from './TarvikStory';
