import type { Story } from '../records';
import { getPostId } from '../service/blockIds';
import { type StoryProps, StoryView } from './StoryView';
import type { TarvikDependencies } from './TarvikContent';
import { useStory } from './useStory';

export type TarvikStoryProps = StoryProps & {
  /** The post's id, its custom id for links, or the id of a card in it that has its own story. */
  postID?: string;
};

/** Fetches a story. If that fails, a story cached with a feed is used. */
async function fetchStory(
  { feedLoader, service }: TarvikDependencies,
  postID: string,
): Promise<Story | undefined> {
  const key = getPostId(postID);
  try {
    const post = (await feedLoader.fetchPost(key)) ?? (await feedLoader.fetchPost(key, 'customId'));
    return post && (service.findKeyedStory(postID) ?? service.findKeyedStory(post.id));
  } catch (failure) {
    const stored = await feedLoader.findCachedStory(postID);
    if (stored) return stored;
    throw failure;
  }
}

/** The story of a post: one already loaded with a feed, or else fetched from the service. */
export function TarvikStory({
  dependencies,
  postID,
  ...props
}: TarvikStoryProps & { dependencies: TarvikDependencies }) {
  const loaded = useStory(dependencies, postID, async () => {
    const loadedStory = props.json ?? (postID ? dependencies.service.findKeyedStory(postID) : undefined);
    if (loadedStory || !postID) return loadedStory;
    return fetchStory(dependencies, postID);
  });
  return <StoryView {...props} {...loaded} id={postID} dependencies={dependencies} />;
}
