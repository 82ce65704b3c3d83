import type { Story } from '@framework/engagement/records';
import { type CardContextValue, EngagementContext } from '@framework/engagement/render/contexts';
import { openStory } from '@framework/engagement/render/openStory';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { plausibleService } from '@framework/engagement/services';
import { useContext } from 'react';
import type { CardRecord } from './CardRecord';

/**
 * Returns the press handler of a card, which runs its action or opens its story. `card` lets the blocks inside do the
 * same. Cards with an image or video of their own don't report clicks.
 */
export function useCard(record: CardRecord, reportsClicks = false) {
  const context = useContext(EngagementContext);
  const { handleAction } = context;
  const post = usePostInfo();
  const { contentType, id, name } = post;
  const { actions, cid, feedType, story } = record;
  const type = actions?.type ?? undefined;
  const opensStory = story && (!actions || actions.type === null || type === 'story');

  const track = (details?: object) => {
    if (!reportsClicks) return;
    plausibleService.trackClickEvent({ componentId: cid, feedType, postId: id, postTitle: name, ...details });
  };
  const handleStoryAction = (openedStory: Story, tag?: string) => {
    const isOpened = openStory({ title: name, id, tag, contentType }, openedStory, context);
    if (isOpened) track({ tag });
    return isOpened && reportsClicks;
  };
  const press = () => {
    if (!handleAction) return;
    if (opensStory) {
      handleStoryAction(story, actions?.tag);
    } else if (type) {
      track();
      handleAction({ ...actions, ...post, type });
    }
  };
  const card: CardContextValue = {
    story,
    handleStoryAction,
    cardActions: actions && { ...actions, type },
    id,
    name,
    isCard: true,
  };
  return { card, hasTarget: Boolean(opensStory || type), press };
}
