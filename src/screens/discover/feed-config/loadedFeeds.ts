import '../portals/registerPortals';

/* What `feed.ts` loads with the first visible feed. One dynamic import keeps all of it out of the first bundle. */

export { TarvikFeed } from '@framework/engagement/feeds/TarvikFeed';
export { TarvikStory } from '@framework/engagement/feeds/TarvikStory';
