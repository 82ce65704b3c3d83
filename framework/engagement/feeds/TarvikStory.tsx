import type { Story } from '../records';
import { transformStoryData } from '../service/blockIds';
import type { FeedFetches } from '../service/FeedFetches';
import { type StoryProps, StoryView } from './StoryView';
import type { TarvikParts } from './TarvikContent';
import { useStory } from './useStory';

export type TarvikStoryProps = StoryProps & {
  /** The post's id, or the name that links give it. */
  postID?: string;
};

/** Fetches a story. When that fails, a story that the device has kept from a feed is used. */
async function fetchStory(fetches: FeedFetches, postID: string): Promise<Story | undefined> {
  try {
    const post = (await fetches.fetchPost(postID)) ?? (await fetches.fetchPost(postID, 'customId'));
    return post && { name: post.name, id: post.id, ...transformStoryData(post) };
  } catch (failure) {
    const kept = await fetches.findKeptStory(postID);
    if (kept) return kept;
    throw failure;
  }
}

/** The story of a post: one that a feed has shown, or else the service's. */
export function TarvikStory({ parts, postID, ...props }: TarvikStoryProps & { parts: TarvikParts }) {
  const { fetches, service } = parts;
  const found = useStory(parts, postID, async () => {
    const known = props.json ?? (postID ? service.findKeyedStory(postID) : undefined);
    if (known || !postID) return known;
    return fetchStory(fetches, postID);
  });
  return <StoryView {...props} {...found} id={postID} parts={parts} />;
}
