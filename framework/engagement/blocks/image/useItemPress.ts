import { CardContext } from '@framework/engagement/render/contexts';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/useConditionalAction';
import { useContext } from 'react';
import type { Role } from 'react-native';
import { useZoom } from './useZoom';

type Item = {
  feedType?: string;
  link?: unknown;
  tag?: string;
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
  const hasTarget = useHasTarget(link);
  const { isLink } = useContext(CardContext);
  const { zoom, zoomView } = useZoom(source?.uri);
  const follow = () => (hasTarget ? press({ componentId: cid, feedType, link, reportsClicks, tag }) : zoom());
  const isPartOfLink = isLink && !link;
  // The role in the post describes the image itself, so an image with a target ignores it.
  const role = hasTarget ? 'link' : item.accessibilityRole;
  return { follow, isPartOfLink, hasTarget, role: isPartOfLink ? undefined : role, zoomView };
}
