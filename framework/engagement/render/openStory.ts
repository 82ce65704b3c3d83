import type { Story } from '../records';
import { type DeviceEvents, emit } from '../service/deviceEvents';
import type { EngagementContextValue } from './contexts';

/** Opens a story from a post. Analytics count it once it is on show. */
export function openStory(
  post: DeviceEvents['viewStory'],
  json: Story,
  navigate: EngagementContextValue['handleNavigateToPost'],
): void {
  emit('viewStory', post);
  navigate?.({ postId: json.id ?? post.id ?? '', json, title: post.title ?? '', tag: post.tag });
}
