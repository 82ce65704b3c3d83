export { TarvikFeed, TarvikStacked } from './TarvikFeed';
export { TarvikStory } from './TarvikStory';
