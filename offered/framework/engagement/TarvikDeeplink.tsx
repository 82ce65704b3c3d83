import { type StoryProps, StoryView, useStory } from '@framework/engagement/feeds/TarvikStory';
import { engagementService } from '@framework/engagement/service/EngagementService';
import { TarvikService } from '@framework/engagement/service/TarvikService';

type Props = StoryProps & {
  /** The id that editors have assigned to the post for links. */
  customID: string;
  /** "story" shows the post's story, anything else its card. */
  contentType?: string;
};

/** The post that a link refers to, as its story or its card. */
export function TarvikDeeplink({ contentType = 'story', customID, ...props }: Props) {
  const isStory = contentType === 'story';
  const loaded = useStory(customID, async () => {
    const loadedStory = isStory ? TarvikService.findKeyedStory(customID) : undefined;
    if (loadedStory) return loadedStory;
    const post = await engagementService.fetchDeeplink(customID);
    if (!post) return undefined;
    TarvikService.setKeyedStories([post]);
    return isStory ? TarvikService.findKeyedStory(post.id) : post;
  });
  return <StoryView {...props} {...loaded} id={customID} />;
}
