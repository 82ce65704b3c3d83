import { use } from 'react';
import { collectionsByHandleQuery } from '@/commerce/collections/collections';
import { getCollectionImage } from '@/commerce/collections/navImages';
import { relatedCollectionsQuery } from '@/commerce/collections/relatedCollections';
import { cleanText } from '@/core/utilities/text';
import { PIPDataContext } from '@/screens/shop/productIndex/PIPDataContext';
import { useDefinedQuery } from '@/state/query/defineQuery';

/** Removes prefixes such as "Exclusive Access - ", which the dark title bar already indicates. */
const removePrefix = (title: string) => cleanText(title).replace(/^(?:exclusive|early) ?access - ?/i, '');

/** Returns the collections related to a members' collection, with their titles from the shop's menu. */
export function useOfferCollections(relatedCollectionsHandle: string | undefined) {
  const { productIndex } = use(PIPDataContext);
  const { data: related } = useDefinedQuery(relatedCollectionsQuery(relatedCollectionsHandle));
  const handles = (related ?? []).map(({ handle }) => handle);
  const { data: collections } = useDefinedQuery(collectionsByHandleQuery(handles), {
    enabled: handles.length > 0,
  });
  const getMenuTitle = (handle: string | undefined) => related?.find((item) => item.handle === handle)?.title;
  const menu = encodeURIComponent(relatedCollectionsHandle ?? '');
  const subcollections = (collections ?? []).map((collection) => ({
    ...collection,
    /** Whether the page already shows this collection. */
    isCurrent: collection.handle === productIndex?.handle || collection.id === productIndex?.id,
    menuTitle: cleanText(getMenuTitle(collection.handle) ?? collection.title),
    /** Passes the menu on, so that the other collection's page has the same one. */
    path: `/id/pindex/${collection.handle}?relatedCollectionsHandle=${menu}`,
  }));
  return {
    /** If any collection has no image, the menu only shows titles. */
    hasImages: subcollections.every(getCollectionImage),
    subcollections,
    title: removePrefix(getMenuTitle(productIndex?.handle) ?? productIndex?.title ?? ''),
  };
}

export type OfferCollections = ReturnType<typeof useOfferCollections>;
