import type { CardContextValue, EngagementAction } from '@framework/engagement/render/contexts';
import { plausibleService } from '@framework/engagement/services';

export type ActionInput = CardContextValue &
  EngagementAction & {
    /** Used instead of `value` if present. */
    link?: unknown;
    feedType?: string;
    reportsClicks?: boolean;
  };

/**
 * Handles a press inside a post. The action of the enclosing card wins whenever it has a type; the block's own action
 * applies only outside of such cards.
 */
export function followAction(
  handleAction: ((action: EngagementAction) => void) | undefined,
  input: ActionInput,
): void {
  if (!handleAction) return;
  const { cardActions, componentId, contentType, feedType, handleStoryAction, id, name } = input;
  const { body, reportsClicks, story, subject, tag, type, value } = input;
  const destination = input.link ?? value;
  const track = (clickType: string | undefined, details?: object) => {
    if (!reportsClicks) return;
    const post = { postId: id, postTitle: name, feedType, componentTag: tag, componentId };
    plausibleService.trackClickEvent({ clickType, ...post, ...details });
  };
  const follow = (action: EngagementAction) =>
    handleAction({
      name,
      id,
      tag: tag || cardActions?.tag,
      contentType,
      componentId,
      ...action,
    });

  if (!cardActions?.type) {
    track(type, { destination });
    follow({ type: type || 'deep-link', value: destination, subject, body });
  } else if (cardActions.type === 'story' && story) {
    if (!handleStoryAction) return;
    if (!handleStoryAction(story)) track('story');
  } else if (cardActions.value) {
    track(cardActions.type);
    const { body, subject, type, value } = cardActions;
    follow({ type, value, subject, body });
  }
}
