import { isObject } from '@framework/guards/isObject';
import type { ReadFields } from '@framework/guards/readers';
import { useContext } from 'react';
import type { CommonBlockProps } from '../blocks/defineBlock';
import { cardAction, story } from '../blocks/fields';
import { rememberStoryPress } from '../feedHandlers';
import type { Story } from '../records';
import { plausibleService } from '../service/PlausibleService';
import { CardContext, type CardContextValue, type EngagementAction, EngagementContext } from './contexts';

/* What a press on a block or a card opens, and how it is reported as a click. `useActionHandler` runs the actions. */

/** The action of a pressed block, and how the press is reported. */
type Press = Omit<EngagementAction, 'contentType' | 'id' | 'name'> & {
  /** Used instead of `value` if present. */
  link?: unknown;
  feedType?: string;
  reportsClicks?: boolean;
};

const NO_CARD: CardContextValue = {};

/**
 * Returns the press handler of a block. The action of the enclosing card wins whenever it has a type; the block's own
 * action applies only outside of such cards. A block opens the story of its card if its action is of the type "story",
 * or if neither has an action.
 */
export function useConditionalAction({ ignoresCard = false } = {}): (press: Press) => void {
  const { handleAction, post } = useContext(EngagementContext);
  const enclosingCard = useContext(CardContext);
  const { cardActions, handleStoryAction, story } = ignoresCard ? NO_CARD : enclosingCard;
  return ({ componentId, feedType, link, reportsClicks, tag, type, ...own }) => {
    if (!handleAction) return;
    const value = link ?? own.value;
    const report = (clickType?: string, details?: object) => {
      if (!reportsClicks) return;
      const source = { postId: post?.id, postTitle: post?.name, feedType, componentTag: tag, componentId };
      plausibleService.trackClickEvent({ clickType, ...source, ...details });
    };
    const follow = ({ body, subject, type, value }: EngagementAction) =>
      handleAction({ ...post, tag: tag || cardActions?.tag, componentId, type, value, subject, body });
    const cardType = cardActions?.type;
    const opensStory = type === 'story' || cardType === 'story' || !(type || cardType || value);
    if (story && opensStory) {
      if (!handleStoryAction?.(story)) report('story');
    } else if (!cardType) {
      report(type, { destination: value });
      follow({ ...own, type: type || 'deep-link', value });
    } else if (cardActions.value) {
      report(cardType);
      follow(cardActions);
    }
  };
}

/** Returns whether a press on a block with this link opens anything, including what the enclosing card opens. */
export function useHasTarget(link: unknown): boolean {
  const { cardActions, story } = useContext(CardContext);
  const opensStory = story && (cardActions?.type ?? 'story') === 'story';
  return Boolean(link || opensStory || (cardActions?.type && cardActions.value));
}

/** The fields of a block that represents a whole post. `actions` runs instead of opening the story. */
export const cardFields = { story, actions: cardAction };

type Card = ReadFields<typeof cardFields> & Pick<CommonBlockProps, 'cid' | 'feedType'>;

/**
 * Returns the press handler of a card, which runs its action or opens its story. `card` lets the blocks inside do the
 * same. Cards with an image or video of their own don't report clicks.
 */
export function useCard({ actions, cid, feedType, story }: Card, reportsClicks = false) {
  const { handleAction, handleShowStory, post } = useContext(EngagementContext);
  const type = actions?.type ?? undefined;
  const opensStory = Boolean(story) && (!actions || actions.type === null || type === 'story');

  const report = () => {
    if (!reportsClicks) return;
    const source = { componentId: cid, feedType, postId: post?.id, postTitle: post?.name };
    plausibleService.trackClickEvent(source);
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
    rememberStoryPress({ id: post?.id, tag });
    if (!handleShowStory) return false;
    handleShowStory(openedStory.id ?? post?.id ?? '');
    report();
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
  const card = { story, handleStoryAction, cardActions: actions && { ...actions, type } };
  return { card, hasTarget: opensStory || Boolean(type), opensStory, press };
}

/** For a card that only opens its story; the blocks inside keep their own actions. */
export function useStoryCard({ story }: Card) {
  const { card } = useCard({ story });
  return { card, hasTarget: true, press: () => card.handleStoryAction(story ?? {}) };
}
