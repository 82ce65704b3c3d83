import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import type { Story } from '@framework/engagement/records';
import { type CardContextValue, EngagementContext } from '@framework/engagement/render/contexts';
import { openStory } from '@framework/engagement/render/openStory';
import { isObject } from '@framework/guards/isObject';
import { useContext } from 'react';
import { type CardRecord, getCardStory } from './CardRecord';

/** The press of a card follows its action, or else opens its story. `card` lets the blocks inside it do the same. */
export function useCard(record: CardRecord, tracker?: PlausibleService) {
  const { contentType, handleAction, handleNavigateToPost } = useContext(EngagementContext);
  const { actions, cid, feedType, id, name, position, story } = record;
  const type = actions?.type ?? undefined;

  const track = (tag?: string) =>
    tracker?.trackClickEvent({ componentId: cid, feedType, postId: id, postTitle: name, tag });
  const handleStoryAction = (json: Story, tag?: string) => {
    if (handleNavigateToPost) track(tag);
    openStory({ title: name, id, tag, contentType, postPosition: position }, json, handleNavigateToPost);
  };
  const press = () => {
    if (!handleAction) return;
    if (story && (!actions || actions.type === null || type === 'story')) {
      if (isObject(story.html)) handleAction({ type: 'blog-url', value: story.html.link });
      else handleStoryAction(getCardStory(record), actions?.tag);
    } else if (type) {
      track();
      handleAction({ ...actions, type, name, id, contentType, postPosition: position });
    }
  };
  const card: CardContextValue = {
    story,
    handleStoryAction,
    cardActions: actions && { ...actions, type },
    id,
    name,
    isCard: true,
    postPosition: position,
  };
  return { card, press };
}
