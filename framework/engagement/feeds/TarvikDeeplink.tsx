import { type StoryProps, StoryView } from './StoryView';
import type { TarvikDependencies } from './TarvikContent';
import { useStory } from './useStory';

export type TarvikDeeplinkProps = StoryProps & {
  /** The id that editors have assigned to the post for links. */
  customID?: string;
  /** "story" shows the post's story, anything else its card. */
  contentType?: string;
};

/** The post that a link refers to, as its story or its card. */
export function TarvikDeeplink({
  contentType = 'story',
  customID,
  dependencies,
  ...props
}: TarvikDeeplinkProps & { dependencies: TarvikDependencies }) {
  const { feedLoader, service } = dependencies;
  const isStory = contentType === 'story';
  const loaded = useStory(dependencies, customID, async () => {
    const loadedStory = props.json ?? (isStory && customID ? service.findKeyedStory(customID) : undefined);
    if (loadedStory || !customID) return loadedStory;
    const post = await feedLoader.fetchPost(customID, 'customId');
    return isStory && post ? service.findKeyedStory(post.id) : post;
  });
  return <StoryView {...props} {...loaded} id={customID} dependencies={dependencies} />;
}
