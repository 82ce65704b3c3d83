import type { Story } from '../records';
import { getPostId } from '../service/blockIds';
import { readAllCachedPosts } from '../service/contentCache';
import { toFeedPost } from '../service/posts';
import { TarvikService } from '../service/TarvikService';
import { engagementService } from '../services';
import { type StoryProps, StoryView } from './StoryView';
import { useStory } from './useStory';

export type TarvikStoryProps = StoryProps & {
  /** The post's id, its custom id for links, or the id of a card in it that has its own story. */
  postID: string;
};

/** Fetches a story. If that fails, a story cached with any feed is used, even from an earlier run of the app. */
async function fetchStory(postID: string): Promise<Story | undefined> {
  const key = getPostId(postID);
  try {
    const message = (await engagementService.fetchPost(key)) ?? (await engagementService.fetchDeeplink(key));
    if (!message) return undefined;
    const post = toFeedPost(message);
    TarvikService.setKeyedStories([post]);
    return TarvikService.findKeyedStory(postID) ?? TarvikService.findKeyedStory(post.id);
  } catch (failure) {
    TarvikService.setKeyedStories(await readAllCachedPosts(TarvikService.userAttributes));
    const stored = TarvikService.findKeyedStory(postID);
    if (stored) return stored;
    throw failure;
  }
}

/** The story of a post: one already loaded with a feed, or else fetched from the service. */
export function TarvikStory({ postID, ...props }: TarvikStoryProps) {
  const loaded = useStory(postID, async () => TarvikService.findKeyedStory(postID) ?? fetchStory(postID));
  return <StoryView {...props} {...loaded} id={postID} />;
}
