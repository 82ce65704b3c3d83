import type { Story } from '@framework/engagement/records';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { openStory } from '@framework/engagement/render/openStory';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { useContext } from 'react';
import type { CardRecord } from './CardRecord';

/** Returns the press handler of a card that only opens its story; the blocks inside keep their own actions. */
export function useStoryCard(record: CardRecord, contentType?: string) {
  const context = useContext(EngagementContext);
  const { id, name } = usePostInfo();
  const { story } = record;
  const handleStoryAction = (openedStory: Story) => {
    openStory({ title: name, id, contentType }, openedStory, context);
    // The press has not been reported as a click yet.
    return false;
  };
  const card = { story, handleStoryAction, id, name };
  return { card, hasTarget: true, press: () => handleStoryAction(story ?? {}) };
}
