import { isObject } from '@framework/guards/isObject';
import { type Press, rememberStoryPress } from '../feedHandlers';
import type { Story } from '../records';
import type { EngagementContextValue } from './contexts';

type Handlers = Pick<EngagementContextValue, 'handleAction' | 'handleShowStory'>;

/**
 * Opens the story of a post on its own screen, which reports it once it is visible. A story that is a web page is
 * handled like a link. Returns whether a story was opened.
 */
export function openStory(post: Press, story: Story, { handleAction, handleShowStory }: Handlers): boolean {
  const { title, ...details } = post;
  if (isObject(story.html)) {
    handleAction?.({ ...details, name: title, type: 'blog-url', value: story.html.link });
    return false;
  }
  rememberStoryPress(post);
  handleShowStory?.(story.id ?? post.id ?? '');
  return !!handleShowStory;
}
