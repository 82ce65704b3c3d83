import type { ActionInput } from '@framework/engagement/blocks/action/followAction';
import type { PlausibleService } from '@framework/engagement/extensions/PlausibleService';
import { CardContext } from '@framework/engagement/render/contexts';
import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import { useContext } from 'react';
import type { Role } from 'react-native';
import { useZoom } from './useZoom';

type Item = Pick<ActionInput, 'feedType' | 'link' | 'tag'> & {
  accessibilityRole?: Role;
  source?: { uri?: string };
};
type Owner = { cid?: string; plausibleService?: PlausibleService };

/**
 * The press of an image follows its link, or opens what the card around it opens, or else enlarges the image. If it
 * `opens` nothing, an image without a name is of no use to a screen reader; nor is one that `isPartOfLink`, since it
 * does and tells the same as the card.
 */
export function useItemPress(item: Item, { cid, plausibleService }: Owner) {
  const { feedType, link, source, tag } = item;
  const press = useConditionalAction(plausibleService);
  const { cardActions, isLink, story } = useContext(CardContext);
  const { zoom, zoomView } = useZoom(source?.uri);
  const opensStory = story && (cardActions?.type ?? 'story') === 'story';
  const opensCard = cardActions?.type && cardActions.value;
  const follow = () => {
    const action = { componentId: cid, feedType, link, tag };
    if (link) press(action);
    else if (opensStory) press({ ...action, cardActions: { type: 'story' } });
    else if (opensCard) press(action);
    else zoom();
  };
  const isPartOfLink = isLink && !link;
  const opens = Boolean(link || opensStory || opensCard);
  // The post's own role is that of the image.
  const role = opens ? 'link' : item.accessibilityRole;
  return { follow, isPartOfLink, opens, role: isPartOfLink ? undefined : role, zoomView };
}
