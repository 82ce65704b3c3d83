// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { MetafieldFragment } from '@framework/storefront-api/fragments.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type CollectionByHandleQueryVariables = {
  handle: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  country?: string | null | undefined;
  language: string;
};

export type CollectionByHandleQuery = { collectionByHandle: { id: string, title: string, handle: string, description: string, descriptionHtml: string, image: CollectionImageFragment | null, metafields: Array<(
      { reference:
        | PictureFragment
        | DetailsFragment
        | Record<PropertyKey, never>
       | null }
      & MetafieldWithPicturesFragment
    ) | null> } | null };

export type CollectionImageFragment = { id: string | null, altText: string | null, height: number | null, url: string, width: number | null };

export type PictureFragment = { image: { id: string | null, originalSrc: string } | null };

export type MetafieldWithPicturesFragment = (
  { references: { nodes: Array<
      | PictureFragment
      | Record<PropertyKey, never>
    > } | null }
  & MetafieldFragment
);

export type DetailsFragment = { fields: Array<{ key: string, value: string | null, reference:
      | PictureFragment
      | Record<PropertyKey, never>
     | null }> };

export type CollectionsQueryVariables = {
  collectionIds: ReadonlyArray<string>;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  country?: string | null | undefined;
  language: string;
};

export type CollectionsQuery = { nodes: Array<
    | { id: string, handle: string, title: string, image: CollectionImageFragment | null, metafields: Array<MetafieldWithPicturesFragment | null> }
    | { id: string, description: string, descriptionHtml: string, handle: string, title: string, image: CollectionImageFragment | null, metafields: Array<(
        { reference:
          | DetailsFragment
          | Record<PropertyKey, never>
         | null }
        & MetafieldWithPicturesFragment
      ) | null> }
    | { id: string, handle: string, onlineStoreUrl: string | null, title: string, metafields: Array<(
        { reference:
          | PictureFragment
          | Record<PropertyKey, never>
         | null }
        & MetafieldWithPicturesFragment
      ) | null> }
    | Record<PropertyKey, never>
   | null> };

export type MenusQueryVariables = {
  handle0: string;
  country?: string | null | undefined;
  language: string;
};

export type MenusQuery = { menu0: EntriesFragment | null };

export type ItemFragment = { id: string, resourceId: string | null, tags: Array<string>, title: string, type: Types.MenuItemType, url: string | null };

export type EntriesFragment = { id: string, handle: string, items: Array<(
    { items: Array<(
      { items: Array<ItemFragment> }
      & ItemFragment
    )> }
    & ItemFragment
  )> };

export type MenuQueryVariables = {
  handle: string;
  country?: string | null | undefined;
  language: string;
};

export type MenuQuery = { menu: { items: Array<{ title: string, url: string | null }> } | null };

export type Documents = {
  collectionByHandleQuery: TypedDocument<CollectionByHandleQuery, CollectionByHandleQueryVariables>;
  collectionsQuery: TypedDocument<CollectionsQuery, CollectionsQueryVariables>;
  menusQuery: TypedDocument<MenusQuery, MenusQueryVariables>;
  relatedCollectionsQuery: TypedDocument<MenuQuery, MenuQueryVariables>;
};
