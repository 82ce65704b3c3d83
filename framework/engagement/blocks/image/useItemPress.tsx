import { feedHandlers } from '@framework/engagement/feedHandlers';
import { CardContext, PressContext } from '@framework/engagement/render/contexts';
import { useConditionalAction, useHasTarget } from '@framework/engagement/render/presses';
import { type ReactNode, use, useContext, useState } from 'react';
import type { Role } from 'react-native';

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

/** Enlarges an image in the app's own zoom view, unless a parent handles the press. */
export function useZoom(url?: string): { zoom: () => void; zoomView: ReactNode } {
  // Undefined until the first press, so that images that are never enlarged don't mount a zoom view.
  const [isOpen, setOpen] = useState<boolean>();
  const pressParent = use(PressContext);
  const { ZoomView } = feedHandlers;
  return {
    zoom: pressParent ?? (() => url && setOpen(true)),
    zoomView: ZoomView && isOpen !== undefined && <ZoomView isOpen={isOpen} setOpen={setOpen} url={url} />,
  };
}
