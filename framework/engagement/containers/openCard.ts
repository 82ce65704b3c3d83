import type { CardContextValue, EngagementContextValue } from '../render/contexts';
import { openStory } from '../render/openStory';

type Handlers = Parameters<typeof openStory>[2] & Pick<EngagementContextValue, 'contentType'>;

/** Opens the story of a card that is pressed as a whole, or runs its action. */
export function openCard(
  { cardActions, id, name, story }: CardContextValue,
  context: Handlers,
  onLeave: () => void = () => {},
): void {
  const { contentType, handleAction, handleShowStory } = context;
  const { tag, type, value } = cardActions ?? {};
  if (type === 'story' && story) {
    if (handleShowStory) onLeave();
    openStory({ title: name, id, tag }, story, context);
  } else if (type && value && handleAction) {
    onLeave();
    handleAction({ ...cardActions, name, id, contentType });
  }
}
