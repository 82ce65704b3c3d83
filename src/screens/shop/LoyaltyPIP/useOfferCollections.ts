import { use } from 'react';
import type { CollectionRecord } from '@/commerce/collections/CollectionRecord';
import { useShopifyCollectionsByHandleQuery } from '@/commerce/collections/collections';
import { getOwnNavImage } from '@/commerce/collections/navImages';
import { useRelatedCollectionsQuery } from '@/commerce/collections/relatedCollections';
import { cleanText } from '@/core/utilities/text';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';

/** The bar's colour says it already. */
const removePrefix = (title: string) => cleanText(title).replace(/^(?:exclusive|early) ?access - ?/i, '');

/** The collections that the shop names beside a member's one, as its menu titles them. */
export function useOfferCollections(relatedCollectionsHandle: string | undefined) {
  const { productIndex } = use(PIPDataContext);
  const { data: related } = useRelatedCollectionsQuery({ relatedCollectionsHandle });
  const items = related?.items ?? [];
  const { data: collections } = useShopifyCollectionsByHandleQuery({
    collectionHandles: items.map(({ url }) => url),
    enabled: items.length > 0,
  });
  const getMenuTitle = (handle: string | undefined) => items.find(({ url }) => url === handle)?.title;
  const subcollections = (collections ?? []).map((collection): CollectionRecord & { menuTitle: string } => ({
    ...collection,
    menuTitle: cleanText(getMenuTitle(collection.handle) ?? collection.title),
  }));
  return {
    /** Otherwise the collections are told by their titles alone. */
    hasImages: subcollections.every(getOwnNavImage),
    subcollections,
    title: removePrefix(getMenuTitle(productIndex?.handle) ?? productIndex?.title ?? ''),
  };
}
