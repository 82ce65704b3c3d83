import type { Story } from '../records';
import { getPostId } from '../service/blockIds';
import { TarvikService } from '../service/TarvikService';
import { feedLoader } from '../services';
import { type StoryProps, StoryView } from './StoryView';
import { useStory } from './useStory';

export type TarvikStoryProps = StoryProps & {
  /** The post's id, its custom id for links, or the id of a card in it that has its own story. */
  postID: string;
};

/** Fetches a story. If that fails, a story cached with a feed is used. */
async function fetchStory(postID: string): Promise<Story | undefined> {
  const key = getPostId(postID);
  try {
    const post = (await feedLoader.fetchPost(key)) ?? (await feedLoader.fetchPost(key, 'customId'));
    return post && (TarvikService.findKeyedStory(postID) ?? TarvikService.findKeyedStory(post.id));
  } catch (failure) {
    const stored = await feedLoader.findCachedStory(postID);
    if (stored) return stored;
    throw failure;
  }
}

/** The story of a post: one already loaded with a feed, or else fetched from the service. */
export function TarvikStory({ postID, ...props }: TarvikStoryProps) {
  const loaded = useStory(postID, async () => TarvikService.findKeyedStory(postID) ?? fetchStory(postID));
  return <StoryView {...props} {...loaded} id={postID} />;
}
