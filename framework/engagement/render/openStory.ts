import { isObject } from '@framework/guards/isObject';
import type { Story } from '../records';
import { emit, type FeedEvents } from '../service/eventBus';
import type { EngagementContextValue } from './contexts';

type Handlers = Pick<EngagementContextValue, 'handleAction' | 'handleShowStory'>;

/**
 * Opens a story from a post; it is tracked once it is visible. A story that is a web page is handled like a link.
 * Returns whether the story opens in the feed itself.
 */
export function openStory(
  post: FeedEvents['viewStory'],
  story: Story,
  { handleAction, handleShowStory }: Handlers,
): boolean {
  const { title, ...details } = post;
  if (isObject(story.html)) {
    handleAction?.({ ...details, name: title, type: 'blog-url', value: story.html.link });
    return false;
  }
  emit('viewStory', post);
  handleShowStory?.(story.id ?? post.id ?? '');
  return !!handleShowStory;
}
