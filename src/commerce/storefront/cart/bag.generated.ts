// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { CartApiObjectFragment } from '@framework/storefront-api/fragments.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type CartApiLinesAddMutationVariables = {
  cartId: string;
  lines: ReadonlyArray<Types.CartLineInput>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiLinesAddMutation = { cartLinesAdd: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiObjectByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiObjectByIdQuery = { cart: CartApiObjectFragment | null };

export type CartApiObjectCreateMutationVariables = {
  input: Types.CartInput;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiObjectCreateMutation = { cartCreate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesRemoveMutationVariables = {
  cartId: string;
  ids: ReadonlyArray<string>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiLinesRemoveMutation = { cartLinesRemove: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiBuyerIdentityUpdateMutationVariables = {
  cartId: string;
  buyerIdentity: Types.CartBuyerIdentityInput;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiBuyerIdentityUpdateMutation = { cartBuyerIdentityUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiDiscountCodesUpdateMutationVariables = {
  cartId: string;
  discountCodes: ReadonlyArray<string>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiDiscountCodesUpdateMutation = { cartDiscountCodesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesUpdateMutationVariables = {
  cartId: string;
  lines: ReadonlyArray<Types.CartLineUpdateInput>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CartApiLinesUpdateMutation = { cartLinesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type Documents = {
  addLinesMutation: TypedDocument<CartApiLinesAddMutation, CartApiLinesAddMutationVariables>;
  bagQuery: TypedDocument<CartApiObjectByIdQuery, CartApiObjectByIdQueryVariables>;
  createBagMutation: TypedDocument<CartApiObjectCreateMutation, CartApiObjectCreateMutationVariables>;
  removeLinesMutation: TypedDocument<CartApiLinesRemoveMutation, CartApiLinesRemoveMutationVariables>;
  updateBuyerMutation: TypedDocument<CartApiBuyerIdentityUpdateMutation, CartApiBuyerIdentityUpdateMutationVariables>;
  updateDiscountCodesMutation: TypedDocument<CartApiDiscountCodesUpdateMutation, CartApiDiscountCodesUpdateMutationVariables>;
  updateLinesMutation: TypedDocument<CartApiLinesUpdateMutation, CartApiLinesUpdateMutationVariables>;
};
