// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

export type CartMerchandiseQueryVariables = {
  id: string;
};

export type CartMerchandiseQuery = { cart: { lines: { edges: Array<{ node:
          | { id: string, merchandise: { id: string } }
         }> } } | null };

export type VariantProductsQueryVariables = {
  ids: ReadonlyArray<string>;
};

export type VariantProductsQuery = { nodes: Array<
    | { id: string }
    | { id: string, product: { id: string } }
   | null> };

export type Documents = {
  cartMerchandiseQuery: TypedDocument<CartMerchandiseQuery, CartMerchandiseQueryVariables>;
  variantProductsQuery: TypedDocument<VariantProductsQuery, VariantProductsQueryVariables>;
};
