// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { Money } from '@framework/storefront-api/schema.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type CartCreateMutationVariables = {
  input: Types.CartInput;
  country?: string | null | undefined;
  language: string;
};

export type CartCreateMutation = { cartCreate: { cart: { id: string, checkoutUrl: string, lines: { nodes: Array<
          | { quantity: number, merchandise: { id: string } }
        > } } | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }> } | null };

export type CartLinesUpdateMutationVariables = {
  cartId: string;
  lines: ReadonlyArray<Types.CartLineUpdateInput>;
  buyerIdentity: Types.CartBuyerIdentityInput;
  country?: string | null | undefined;
  language: string;
};

export type CartLinesUpdateMutation = { cartBuyerIdentityUpdate: { userErrors: Array<{ message: string }> } | null, cartLinesUpdate: { cart: { id: string, checkoutUrl: string, lines: { nodes: Array<
          | { quantity: number, merchandise: { id: string } }
        > } } | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }> } | null };

export type CartQueryVariables = {
  id: string;
};

export type CartQuery = { cart: { lines: { nodes: Array<
        | { id: string }
      > } } | null };

export type ProductQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language: string;
};

export type ProductQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'Page' }
    | { __typename: 'Product', id: string, tags: Array<string> }
    | { __typename: 'ProductVariant' }
   | null };

export type ProductsByIdsQueryVariables = {
  ids: ReadonlyArray<string>;
  country?: string | null | undefined;
  language: string;
};

export type ProductsByIdsQuery = { nodes: Array<
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'Page' }
    | { __typename: 'Product', id: string, priceRange: { maxVariantPrice: Money, minVariantPrice: Money }, variants: { nodes: Array<{ id: string, price: Money }> } }
    | { __typename: 'ProductVariant' }
   | null> };

export type Documents = {
  cartCreateMutation: TypedDocument<CartCreateMutation, CartCreateMutationVariables>;
  cartLinesUpdateMutation: TypedDocument<CartLinesUpdateMutation, CartLinesUpdateMutationVariables>;
  cartQuery: TypedDocument<CartQuery, CartQueryVariables>;
  productQuery: TypedDocument<ProductQuery, ProductQueryVariables>;
  productsByIdsQuery: TypedDocument<ProductsByIdsQuery, ProductsByIdsQueryVariables>;
};
