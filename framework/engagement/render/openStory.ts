import type { Story } from '../records';
import { type DeviceEvents, emit } from '../service/deviceEvents';
import type { EngagementContextValue } from './contexts';

/** Opens a post's story. Analytics count the story once it is on show. */
export function openStory(
  post: DeviceEvents['viewStory'],
  json: Story,
  navigate: EngagementContextValue['handleNavigateToPost'],
): void {
  emit('viewStory', post);
  navigate?.({ postId: post.id ?? '', json, title: post.title ?? '', tag: post.tag });
}
