import type { CommonBlockProps } from '@framework/engagement/blocks/defineBlock';
import { cardAction, story } from '@framework/engagement/blocks/fields';
import { rememberStoryPress } from '@framework/engagement/feedHandlers';
import type { Story } from '@framework/engagement/records';
import { EngagementContext } from '@framework/engagement/render/contexts';
import { usePostInfo } from '@framework/engagement/render/useConditionalAction';
import { plausibleService } from '@framework/engagement/services';
import { isObject } from '@framework/guards/isObject';
import type { ReadFields } from '@framework/guards/readers';
import { useContext } from 'react';

/** The fields of a block that represents a whole post. `actions` runs instead of opening the story. */
export const cardFields = { story, actions: cardAction };

type Card = ReadFields<typeof cardFields> & Pick<CommonBlockProps, 'cid' | 'feedType'>;

/**
 * Returns the press handler of a card, which runs its action or opens its story. `card` lets the blocks inside do the
 * same. Cards with an image or video of their own don't report clicks.
 */
export function useCard({ actions, cid, feedType, story }: Card, reportsClicks = false) {
  const { handleAction, handleShowStory } = useContext(EngagementContext);
  const post = usePostInfo();
  const { id, name } = post;
  const type = actions?.type ?? undefined;
  const opensStory = Boolean(story) && (!actions || actions.type === null || type === 'story');

  const report = (details?: object) => {
    if (!reportsClicks) return;
    plausibleService.trackClickEvent({ componentId: cid, feedType, postId: id, postTitle: name, ...details });
  };
  /**
   * Opens a story on its own screen, which reports it once it is visible. A story that is a web page is handled like a
   * link. Returns whether the press has been reported as a click.
   */
  const handleStoryAction = (openedStory: Story, tag?: string): boolean => {
    if (isObject(openedStory.html)) {
      handleAction?.({ ...post, tag, type: 'blog-url', value: openedStory.html.link });
      return false;
    }
    rememberStoryPress({ id, tag });
    if (!handleShowStory) return false;
    handleShowStory(openedStory.id ?? id ?? '');
    report({ tag });
    return reportsClicks;
  };
  const press = () => {
    if (!handleAction) return;
    if (story && opensStory) {
      handleStoryAction(story, actions?.tag);
    } else if (type) {
      report();
      handleAction({ ...actions, ...post, type });
    }
  };
  const cardActions = actions && { ...actions, type };
  const card = { story, handleStoryAction, cardActions, id, name, isCard: true } as const;
  return { card, hasTarget: opensStory || Boolean(type), opensStory, press };
}

/** For a card that only opens its story; the blocks inside keep their own actions. */
export function useStoryCard({ story }: Card) {
  const { card } = useCard({ story });
  return { card, hasTarget: true, press: () => card.handleStoryAction(story ?? {}) };
}
