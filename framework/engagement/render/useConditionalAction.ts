import { type ActionInput, followAction } from '@framework/engagement/blocks/action/followAction';
import { useContext } from 'react';
import { CardContext, EngagementContext } from './contexts';

/** Returns the post that a block belongs to: that of its card, or the one being rendered. */
export function usePostInfo() {
  const { contentType, id, name } = useContext(EngagementContext);
  const card = useContext(CardContext);
  return { contentType, id: card.id || id, name: card.name || name };
}

/**
 * Returns the press handler of a block, which runs its own action or that of the enclosing card. A block without an
 * action opens the story of its card, like the card itself.
 */
export function useConditionalAction(): (ownAction: ActionInput) => void {
  const { handleAction } = useContext(EngagementContext);
  const card = useContext(CardContext);
  const { contentType, id, name } = usePostInfo();
  return (ownAction) => {
    const cardAction = ownAction.cardActions ?? card.cardActions;
    const hasAction = cardAction?.type || ownAction.type || (ownAction.link ?? ownAction.value);
    const cardActions = card.story && !hasAction ? { type: 'story' } : cardAction;
    followAction(handleAction, { ...card, ...ownAction, cardActions, contentType, id, name });
  };
}

/** Returns whether a press on a block with this link opens anything, including what the enclosing card opens. */
export function useHasTarget(link: unknown): boolean {
  const { cardActions, story } = useContext(CardContext);
  return Boolean(link || story || cardActions?.type);
}
