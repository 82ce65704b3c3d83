import { useContext } from 'react';
import { plausibleService } from '../services';
import { CardContext, type CardContextValue, type EngagementAction, EngagementContext } from './contexts';

/** Returns the post that a block belongs to: that of its card, or the one being rendered. */
export function usePostInfo() {
  const { contentType, id, name } = useContext(EngagementContext);
  const card = useContext(CardContext);
  return { contentType, id: card.id || id, name: card.name || name };
}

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
  const { handleAction } = useContext(EngagementContext);
  const enclosingCard = useContext(CardContext);
  const { cardActions, handleStoryAction, story } = ignoresCard ? NO_CARD : enclosingCard;
  const post = usePostInfo();
  return ({ componentId, feedType, link, reportsClicks, tag, type, ...own }) => {
    if (!handleAction) return;
    const value = link ?? own.value;
    const report = (clickType?: string, details?: object) => {
      if (!reportsClicks) return;
      const source = { postId: post.id, postTitle: post.name, feedType, componentTag: tag, componentId };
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
