import { use } from 'react';
import { useShopifyCollectionsByHandleQuery } from '@/commerce/collections/collections';
import { getOwnNavImage } from '@/commerce/collections/navImages';
import { useRelatedCollectionsQuery } from '@/commerce/collections/relatedCollections';
import { cleanText } from '@/core/utilities/text';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';

/** Removes "Exclusive Access - " and the like: the bar's color says that already. */
const removePrefix = (title: string) => cleanText(title).replace(/^(?:exclusive|early) ?access - ?/i, '');

/** The collections related to a members' one, with their titles from the shop's menu. */
export function useOfferCollections(relatedCollectionsHandle: string | undefined) {
  const { productIndex } = use(PIPDataContext);
  const { data: related } = useRelatedCollectionsQuery({ relatedCollectionsHandle });
  const items = related?.items ?? [];
  const { data: collections } = useShopifyCollectionsByHandleQuery({
    collectionHandles: items.map(({ url }) => url),
    enabled: items.length > 0,
  });
  const getMenuTitle = (handle: string | undefined) => items.find(({ url }) => url === handle)?.title;
  const menu = encodeURIComponent(relatedCollectionsHandle ?? '');
  const subcollections = (collections ?? []).map((collection) => ({
    ...collection,
    menuTitle: cleanText(getMenuTitle(collection.handle) ?? collection.title),
    /** The other collection's page gets the same menu. */
    path: `/id/pindex/${collection.handle}?relatedCollectionsHandle=${menu}`,
  }));
  return {
    /** False if a collection has no image: the menu then shows titles only. */
    hasImages: subcollections.every(getOwnNavImage),
    subcollections,
    title: removePrefix(getMenuTitle(productIndex?.handle) ?? productIndex?.title ?? ''),
  };
}
