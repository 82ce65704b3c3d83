// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

import type * as Types from '@framework/storefront-api/schema.generated';

export type MetaobjectByHandleQueryVariables = {
  handle?: Types.MetaobjectHandleInput | null | undefined;
  language: string;
};

export type MetaobjectByHandleQuery = { metaobject: { id: string, handle: string, fields: Array<{ key: string, value: string | null }> } | null };

export type MetaobjectQueryVariables = {
  id?: string | null | undefined;
  language: string;
};

export type MetaobjectQuery = { metaobject: { id: string, handle: string, fields: Array<{ key: string, value: string | null, reference: ReferenceFragment | null }> } | null };

type Reference_Article_Fragment = { __typename: 'Article' };

type Reference_Collection_Fragment = { __typename: 'Collection', id: string, title: string };

type Reference_GenericFile_Fragment = { __typename: 'GenericFile', id: string, url: string | null };

type Reference_MediaImage_Fragment = { __typename: 'MediaImage', id: string, image: { src: string } | null };

type Reference_Metaobject_Fragment = { __typename: 'Metaobject', id: string };

type Reference_Model3d_Fragment = { __typename: 'Model3d' };

type Reference_Page_Fragment = { __typename: 'Page', id: string, title: string };

type Reference_Product_Fragment = { __typename: 'Product', id: string, title: string };

type Reference_ProductVariant_Fragment = { __typename: 'ProductVariant', id: string, title: string };

type Reference_Video_Fragment = { __typename: 'Video', id: string, sources: Array<{ url: string }> };

export type ReferenceFragment =
  | Reference_Article_Fragment
  | Reference_Collection_Fragment
  | Reference_GenericFile_Fragment
  | Reference_MediaImage_Fragment
  | Reference_Metaobject_Fragment
  | Reference_Model3d_Fragment
  | Reference_Page_Fragment
  | Reference_Product_Fragment
  | Reference_ProductVariant_Fragment
  | Reference_Video_Fragment
;

export type MetaobjectsQueryVariables = {
  type: string;
  first: number;
  after?: string | null | undefined;
  language: string;
};

export type MetaobjectsQuery = { metaobjects: { pageInfo: { endCursor: string | null, hasNextPage: boolean }, edges: Array<{ cursor: string, node: { id: string, handle: string, fields: Array<{ key: string, value: string | null, reference: ReferenceFragment | null }> } }> } };

export type Documents = {
  metaobjectByHandleQuery: TypedDocument<MetaobjectByHandleQuery, MetaobjectByHandleQueryVariables>;
  metaobjectQuery: TypedDocument<MetaobjectQuery, MetaobjectQueryVariables>;
  metaobjectsQuery: TypedDocument<MetaobjectsQuery, MetaobjectsQueryVariables>;
};
