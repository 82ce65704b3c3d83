import { use } from 'react';
import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import type { RelatedCollection } from '@/commerce/collections/relatedCollections';
import { cleanText } from '@/core/utilities/text';
import { encodeSegment } from '@/navigation/linking/pathText';
import { useNavigator } from '@/navigation/navigator/useNavigator';
import { PIPDataContext } from '../PIPDataContext';

export type CollectionLinks = {
  collections: readonly RelatedCollection[];
  /** The collections below this one. They replace the related ones. */
  subcollections?: readonly CollectionRecord[];
};

/** Returns the menu below a collection's title: its subcollections or the related ones, the current one first. */
export function useCollectionLinks(
  { collections, subcollections = [] }: CollectionLinks,
  scrollToTop: () => void,
) {
  const { push } = useNavigator();
  const { productIndex } = use(PIPDataContext);
  const isCurrent = ({ handle }: RelatedCollection) =>
    handle === productIndex?.handle || handle === productIndex?.id;
  const open = (handle: string) => push(`/shop/pindex/${encodeSegment(handle)}`);

  if (subcollections.length) {
    return subcollections.map(({ handle, title }) => ({
      accessibilityLabel: title,
      key: handle,
      onPress: () => open(handle),
      title: cleanText(title),
    }));
  }
  const selected = collections.find(isCurrent);
  const otherCollections = collections.filter((collection) => collection !== selected);
  return (selected ? [selected, ...otherCollections] : otherCollections).map((collection) => ({
    accessibilityLabel: collection.title,
    key: collection.handle,
    // Opens the other collection on top, so that this list keeps its scroll position.
    onPress: () => (isCurrent(collection) ? scrollToTop() : open(collection.handle)),
    title: cleanText(collection.title),
  }));
}
