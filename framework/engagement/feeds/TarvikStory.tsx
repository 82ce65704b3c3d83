import { transformStoryData } from '../service/blockIds';
import type { FeedParts } from './FeedParts';
import { type StoryProps, StoryView } from './StoryView';
import { useReporters } from './useReporters';
import { useStory } from './useStory';

export type TarvikStoryProps = StoryProps & {
  /** Also a name that links give the post. */
  postID?: string;
};

/** The story of a post: one that a feed has shown, or else the service's. */
export function TarvikStory({ parts, postID, ...props }: TarvikStoryProps & { parts: FeedParts }) {
  const { fetches, reporters, service } = parts;
  useReporters(reporters, 'story', props);
  const found = useStory(parts, postID, async () => {
    const known = props.json ?? (postID ? service.findKeyedStory(postID) : undefined);
    if (known || !postID) return known;
    const post = await fetches.fetchPost(postID);
    return post && { name: post.name, id: post.id, ...transformStoryData(post) };
  });
  return <StoryView {...props} {...found} id={postID} parts={parts} />;
}
