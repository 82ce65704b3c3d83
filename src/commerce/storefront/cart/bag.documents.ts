import { cartFragment } from '@framework/storefront-api/fragments';
import type { Documents } from './bag.generated';

const shared =
  '$country: CountryCode $language: LanguageCode $metafieldsIdentifiers: [HasMetafieldsIdentifier!]!';
const context = '@inContext(country: $country, language: $language)';

/** Warnings report deviations from the request, such as low stock. */
const response = `{
    cart { ...CartApiObject }
    userErrors { code field message }
    warnings { code message target }
  }`;

export const bagQuery: Documents['bagQuery'] = `query cartApiObjectById($id: ID! ${shared}) ${context} {
  cart(id: $id) { ...CartApiObject }
}${cartFragment}`;

export const createBagMutation: Documents['createBagMutation'] = `mutation cartApiObjectCreate($input: CartInput! ${shared}) ${context} {
  cartCreate(input: $input) ${response}
}${cartFragment}`;

export const addLinesMutation: Documents['addLinesMutation'] = `mutation cartApiLinesAdd($cartId: ID! $lines: [CartLineInput!]! ${shared}) ${context} {
  cartLinesAdd(cartId: $cartId, lines: $lines) ${response}
}${cartFragment}`;

export const updateLinesMutation: Documents['updateLinesMutation'] = `mutation cartApiLinesUpdate($cartId: ID! $lines: [CartLineUpdateInput!]! ${shared}) ${context} {
  cartLinesUpdate(cartId: $cartId, lines: $lines) ${response}
}${cartFragment}`;

export const removeLinesMutation: Documents['removeLinesMutation'] = `mutation cartApiLinesRemove($cartId: ID! $ids: [ID!]! ${shared}) ${context} {
  cartLinesRemove(cartId: $cartId, lineIds: $ids) ${response}
}${cartFragment}`;

export const updateBuyerMutation: Documents['updateBuyerMutation'] = `mutation cartApiBuyerIdentityUpdate($cartId: ID! $buyerIdentity: CartBuyerIdentityInput! ${shared}) ${context} {
  cartBuyerIdentityUpdate(cartId: $cartId, buyerIdentity: $buyerIdentity) ${response}
}${cartFragment}`;

export const updateDiscountCodesMutation: Documents['updateDiscountCodesMutation'] = `mutation cartApiDiscountCodesUpdate($cartId: ID! $discountCodes: [String!]! ${shared}) ${context} {
  cartDiscountCodesUpdate(cartId: $cartId, discountCodes: $discountCodes) ${response}
}${cartFragment}`;
