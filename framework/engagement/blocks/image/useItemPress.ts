import type { ActionInput } from '@framework/engagement/blocks/action/followAction';
import { CardContext } from '@framework/engagement/render/contexts';
import { useConditionalAction } from '@framework/engagement/render/useConditionalAction';
import { useContext } from 'react';
import type { Role } from 'react-native';
import { useZoom } from './useZoom';

type Item = Pick<ActionInput, 'feedType' | 'link' | 'tag'> & {
  accessibilityRole?: Role;
  source?: { uri?: string };
};
type Owner = { cid?: string; reportsClicks?: boolean };

/**
 * Returns the press handler of an image: it follows the image's link, opens what the enclosing card opens, or else
 * enlarges the image. Screen readers can skip an image without `hasTarget` and label, and one that `isPartOfLink`,
 * because it only repeats the card.
 */
export function useItemPress(item: Item, { cid, reportsClicks }: Owner) {
  const { feedType, link, source, tag } = item;
  const press = useConditionalAction();
  const { cardActions, isLink, story } = useContext(CardContext);
  const { zoom, zoomView } = useZoom(source?.uri);
  const opensStory = story && (cardActions?.type ?? 'story') === 'story';
  const opensCard = cardActions?.type && cardActions.value;
  const follow = () => {
    const action = { componentId: cid, feedType, link, reportsClicks, tag };
    if (link) press(action);
    else if (opensStory) press({ ...action, cardActions: { type: 'story' } });
    else if (opensCard) press(action);
    else zoom();
  };
  const isPartOfLink = isLink && !link;
  const hasTarget = Boolean(link || opensStory || opensCard);
  // The role in the post describes the image itself, so an image with a target ignores it.
  const role = hasTarget ? 'link' : item.accessibilityRole;
  return { follow, isPartOfLink, hasTarget, role: isPartOfLink ? undefined : role, zoomView };
}
