// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { ProductFragment } from '@framework/storefront-api/fragments.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type ProductsByHandlesQueryVariables = {
  h0: string;
  country?: string | null | undefined;
  language: string;
  metafieldsIdentifiers?: ReadonlyArray<Types.HasMetafieldsIdentifier> | null | undefined;
};

export type ProductsByHandlesQuery = { p0: (
    { __typename: 'Product' }
    & ProductFragment
  ) | null };

export type Documents = {
  productsByHandlesQuery: TypedDocument<ProductsByHandlesQuery, ProductsByHandlesQueryVariables>;
};
