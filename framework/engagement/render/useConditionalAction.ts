import { type ActionInput, followAction } from '@framework/engagement/blocks/action/followAction';
import { useContext } from 'react';
import type { PlausibleService } from '../extensions/PlausibleService';
import { CardContext, EngagementContext } from './contexts';

/** The post that a block belongs to: that of its card, or the one being rendered. */
export function usePostInfo() {
  const { contentType, id, name } = useContext(EngagementContext);
  const card = useContext(CardContext);
  return { contentType, id: card.id || id, name: card.name || name, postPosition: card.postPosition };
}

/**
 * The press of a block: its own action, or that of the card around it. A block without an action opens the story of its
 * card, as the card itself does.
 */
export function useConditionalAction(tracker?: PlausibleService): (own: ActionInput) => void {
  const { handleAction } = useContext(EngagementContext);
  const card = useContext(CardContext);
  const { contentType, id, name } = usePostInfo();
  return (own) => {
    const around = own.cardActions ?? card.cardActions;
    const hasAction = around?.type || own.type || (own.link ?? own.value);
    const cardActions = card.story && !hasAction ? { type: 'story' } : around;
    followAction(handleAction, { ...card, ...own, cardActions, contentType, id, name }, tracker);
  };
}

/** Whether the press of a block with this link opens anything, be it what the card around it opens. */
export function useOpens(link: unknown): boolean {
  const { cardActions, story } = useContext(CardContext);
  return Boolean(link || story || cardActions?.type);
}

/** The opacity of a pressed block: its own, or else that of the whole feed. */
export function usePressedOpacity(activeOpacity?: number): number {
  const { touchableActiveOpacity } = useContext(EngagementContext);
  return activeOpacity || touchableActiveOpacity || 1;
}
