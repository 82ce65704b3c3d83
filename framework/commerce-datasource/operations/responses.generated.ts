// Written by scripts/graphqlTypes/run.ts.
import type { Money } from '@framework/storefront-api/schema.generated';
import type { AddressFragment, CartApiLineFragment, CartItemFragment, CategoryFragment, DiscountApplicationFragment, FulfillmentFragment, ImageFragment, MetafieldFragment, PaymentFragment, ProductFragment, SavedAddressesFragment, ShippingRateFragment, VariantFragment } from '@framework/storefront-api/fragments.generated';

export type * from '@framework/storefront-api/fragments.generated';

import type * as Types from '@framework/storefront-api/schema.generated';

export type CustomerFragment = (
  { acceptsMarketing: boolean, createdAt: string, displayName: string, email: string | null, firstName: string | null, id: string, lastName: string | null, phone: string | null, tags?: Array<string>, updatedAt: string }
  & SavedAddressesFragment
);

export type CartApiObjectFragment = { checkoutUrl: string, createdAt: string, id: string, note: string | null, updatedAt: string, lines: { edges: Array<{ node: CartApiLineFragment }> }, attributes: Array<{ key: string, value: string | null }>, buyerIdentity: { countryCode: string | null, email: string | null, phone: string | null, customer: CustomerFragment | null }, discountCodes: Array<{ applicable: boolean, code: string }>, estimatedCost: { subtotalAmount: Money, totalAmount: Money, totalDutyAmount: Money | null, totalTaxAmount: Money | null } };

export type CartFragment = { completedAt: string | null, createdAt: string, currencyCode: string, email: string | null, id: string, note: string | null, orderStatusUrl: string | null, ready: boolean, requiresShipping: boolean, taxExempt: boolean, taxesIncluded: boolean, updatedAt: string, webUrl: string, discountApplications: { edges: Array<{ cursor: string, node: DiscountApplicationFragment }> }, lineItems: { edges: Array<{ node: CartItemFragment }> }, appliedGiftCards: Array<{ id: string, lastCharacters: string, amountUsedV2: Money, balanceV2: Money, presentmentAmountUsed: Money }>, buyerIdentity: { countryCode: string | null }, customAttributes: Array<{ key: string, value: string | null }>, lineItemsSubtotalPrice: Money, paymentDueV2: Money, shippingAddress: AddressFragment | null, shippingDiscountAllocations: Array<{ allocatedAmount: Money, discountApplication: DiscountApplicationFragment }>, shippingLine: ShippingRateFragment | null, subtotalPriceV2: Money, totalDuties: Money | null, totalPriceV2: Money, totalTaxV2: Money };

export type OrderItemFragment = { currentQuantity: number, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: Money, discountApplication: DiscountApplicationFragment }>, discountedTotalPrice: Money, originalTotalPrice: Money, variant: { availableForSale: boolean, currentlyNotInStock: boolean, id: string, requiresShipping: boolean, sku: string | null, title: string, weightUnit: string, metafields?: Array<MetafieldFragment | null>, image: ImageFragment | null, selectedOptions: Array<{ name: string, value: string }>, product: { description: string, descriptionHtml: string, handle: string, id: string, onlineStoreUrl: string | null, productType: string, tags?: Array<string>, title: string, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields?: Array<MetafieldFragment | null>, options: Array<{ id: string, name: string, values: Array<string> }> } } | null };

export type OrderFragment = { canceledAt: string | null, currencyCode: string, customerLocale: string | null, customerUrl: string | null, edited: boolean, email: string | null, financialStatus: string | null, fulfillmentStatus: string, id: string, name: string, orderNumber: number, phone: string | null, processedAt: string, statusUrl: string, discountApplications: { edges: Array<{ cursor: string, node: DiscountApplicationFragment }> }, lineItems?: { edges: Array<{ node: OrderItemFragment }> }, metafields: Array<MetafieldFragment | null>, currentSubtotalPrice: Money, currentTotalDuties: Money | null, currentTotalPrice: Money, currentTotalTax: Money, originalTotalDuties: Money | null, originalTotalPrice: Money, shippingAddress: AddressFragment | null, subtotalPriceV2: Money | null, successfulFulfillments: Array<FulfillmentFragment> | null, totalPriceV2: Money, totalRefundedV2: Money, totalShippingPriceV2: Money, totalTaxV2: Money | null };

export type BasicVariantFragment = { id: string, availableForSale: boolean, title: string, selectedOptions: Array<{ name: string, value: string }>, compareAtPriceV2: Money | null, priceV2: Money } & { swatch1x?: { alt: string | null, uri: string } | null, swatch2x?: { alt: string | null, uri: string } | null, swatch3x?: { alt: string | null, uri: string } | null };

export type BasicProductFragment = { availableForSale: boolean, handle: string, id: string, onlineStoreUrl: string | null, productType: string, tags?: Array<string>, title: string, totalInventory?: number | null, vendor: string, images: { edges: Array<{ node: ImageFragment }> }, metafields?: Array<MetafieldFragment | null>, compareAtPriceRange: { maxVariantPrice: Money, minVariantPrice: Money }, options?: Array<{ id: string, name: string, values: Array<string> }>, priceRange: { maxVariantPrice: Money, minVariantPrice: Money }, variants?: { edges: Array<{ node: BasicVariantFragment }> } };

export type ProductIndexFragment = (
  { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: BasicProductFragment }> } }
  & CategoryFragment
);

export type CartApiAttributesUpdateMutationVariables = {
  attributes: ReadonlyArray<Types.AttributeInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiAttributesUpdateMutation = { cartAttributesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiBuyerIdentityUpdateMutationVariables = {
  buyerIdentity: Types.CartBuyerIdentityInput;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiBuyerIdentityUpdateMutation = { cartBuyerIdentityUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiDiscountCodesUpdateMutationVariables = {
  discountCodes: ReadonlyArray<string>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiDiscountCodesUpdateMutation = { cartDiscountCodesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesAddMutationVariables = {
  lines: ReadonlyArray<Types.CartLineInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesAddMutation = { cartLinesAdd: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesRemoveMutationVariables = {
  ids: ReadonlyArray<string>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesRemoveMutation = { cartLinesRemove: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiLinesUpdateMutationVariables = {
  lines: ReadonlyArray<Types.CartLineUpdateInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiLinesUpdateMutation = { cartLinesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiNoteUpdateMutationVariables = {
  note: string;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiNoteUpdateMutation = { cartNoteUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiObjectCreateMutationVariables = {
  input: Types.CartInput;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiObjectCreateMutation = { cartCreate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type SetCartUserTokenMutationVariables = {
  buyerIdentity: Types.CartBuyerIdentityInput;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
};

export type SetCartUserTokenMutation = { cartBuyerIdentityUpdate: { cart: { id: string } | null, userErrors: Array<{ code: Types.CartErrorCode | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCompleteWithCreditCardV2MutationVariables = {
  checkoutId: string;
  payment: Types.CreditCardPaymentInputV2;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeLineItems: boolean;
  includeProductMetadata: boolean;
  includeProductTags: boolean;
  includeVariantMetadata: boolean;
};

export type CheckoutCompleteWithCreditCardV2Mutation = { checkoutCompleteWithCreditCardV2: { checkout: { order: OrderFragment | null } | null, payment: PaymentFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCreateMutationVariables = {
  input: Types.CheckoutCreateInput;
  queueToken?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutCreateMutation = { checkoutCreate: { queueToken: string | null, checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCustomerAssociateV2MutationVariables = {
  checkoutId: string;
  customerAccessToken: string;
};

export type CheckoutCustomerAssociateV2Mutation = { checkoutCustomerAssociateV2: { checkout: { id: string } | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }>, customer: { id: string } | null } | null };

export type CheckoutCustomerDisassociateV2MutationVariables = {
  checkoutId: string;
};

export type CheckoutCustomerDisassociateV2Mutation = { checkoutCustomerDisassociateV2: { checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutDiscountCodeApplyV2MutationVariables = {
  discountCode: string;
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutDiscountCodeApplyV2Mutation = { checkoutDiscountCodeApplyV2: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutDiscountCodeRemoveMutationVariables = {
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutDiscountCodeRemoveMutation = { checkoutDiscountCodeRemove: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutEmailUpdateV2MutationVariables = {
  checkoutId: string;
  email: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutEmailUpdateV2Mutation = { checkoutEmailUpdateV2: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsAddMutationVariables = {
  lineItems: ReadonlyArray<Types.CheckoutLineItemInput>;
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsAddMutation = { checkoutLineItemsAdd: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsRemoveMutationVariables = {
  checkoutId: string;
  lineItemIds: ReadonlyArray<string>;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsRemoveMutation = { checkoutLineItemsRemove: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsUpdateMutationVariables = {
  checkoutId: string;
  lineItems: ReadonlyArray<Types.CheckoutLineItemUpdateInput>;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsUpdateMutation = { checkoutLineItemsUpdate: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutShippingAddressUpdateV2MutationVariables = {
  shippingAddress: Types.MailingAddressInput;
  checkoutId: string;
};

export type CheckoutShippingAddressUpdateV2Mutation = { checkoutShippingAddressUpdateV2: { checkout: { id: string } | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutShippingLineUpdateMutationVariables = {
  checkoutId: string;
  shippingRateHandle: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutShippingLineUpdateMutation = { checkoutShippingLineUpdate: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenCreateMutationVariables = {
  input: Types.CustomerAccessTokenCreateInput;
};

export type CustomerAccessTokenCreateMutation = { customerAccessTokenCreate: { customerAccessToken: { accessToken: string, expiresAt: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenDeleteMutationVariables = {
  customerAccessToken: string;
};

export type CustomerAccessTokenDeleteMutation = { customerAccessTokenDelete: { deletedAccessToken: string | null, deletedCustomerAccessTokenId: string | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenRenewMutationVariables = {
  customerAccessToken: string;
};

export type CustomerAccessTokenRenewMutation = { customerAccessTokenRenew: { userErrors: Array<{ field: Array<string> | null, message: string }>, customerAccessToken: { accessToken: string, expiresAt: string } | null } | null };

export type CustomerAddressCreateMutationVariables = {
  customerAccessToken: string;
  address: Types.MailingAddressInput;
};

export type CustomerAddressCreateMutation = { customerAddressCreate: { customerAddress: AddressFragment | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAddressDeleteMutationVariables = {
  id: string;
  customerAccessToken: string;
};

export type CustomerAddressDeleteMutation = { customerAddressDelete: { deletedCustomerAddressId: string | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAddressUpdateMutationVariables = {
  customerAccessToken: string;
  id: string;
  address: Types.MailingAddressInput;
};

export type CustomerAddressUpdateMutation = { customerAddressUpdate: { customerAddress: AddressFragment | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerCreateMutationVariables = {
  input: Types.CustomerCreateInput;
  includeCustomerTags: boolean;
};

export type CustomerCreateMutation = { customerCreate: { userErrors: Array<{ field: Array<string> | null, message: string }>, customer: CustomerFragment | null, customerUserErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerDefaultAddressUpdateMutationVariables = {
  customerAccessToken: string;
  addressId: string;
};

export type CustomerDefaultAddressUpdateMutation = { customerDefaultAddressUpdate: { customer: { id: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerRecoverMutationVariables = {
  email: string;
};

export type CustomerRecoverMutation = { customerRecover: { customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerUpdateMutationVariables = {
  customerAccessToken: string;
  customer: Types.CustomerUpdateInput;
  includeCustomerTags: boolean;
};

export type CustomerUpdateMutation = { customerUpdate: { customer: CustomerFragment | null, customerAccessToken: { accessToken: string, expiresAt: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type AddressByIdQueryVariables = {
  id: string;
};

export type AddressByIdQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | (
      { __typename: 'MailingAddress' }
      & AddressFragment
    )
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout' }
   | null };

export type AllCategoriesQueryVariables = {
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  after?: string | null | undefined;
  first?: number | null | undefined;
};

export type AllCategoriesQuery = { collections: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: CategoryFragment }> } };

export type CartApiObjectByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiObjectByIdQuery = { cart: CartApiObjectFragment | null };

export type GetCartApiDiscountCodesQueryVariables = {
  id: string;
};

export type GetCartApiDiscountCodesQuery = { cart: { discountCodes: Array<{ code: string }> } | null };

export type CategoryQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CategoryQuery = { node:
    | { __typename: 'Article' }
    | (
      { __typename: 'Collection' }
      & CategoryFragment
    )
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout' }
   | null };

export type AvailableShippingMethodsQueryVariables = {
  id: string;
};

export type AvailableShippingMethodsQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout', availableShippingRates: { ready: boolean, shippingRates: Array<ShippingRateFragment> | null } | null }
   | null };

export type CartByIdQueryVariables = {
  id: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CartByIdQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
    | (
      { __typename: 'Checkout' }
      & CartFragment
    )
   | null };

export type CustomerCartQueryVariables = {
  customerAccessToken: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CustomerCartQuery = { customer: { lastIncompleteCheckout: CartFragment | null } | null };

export type CustomerCartIdQueryVariables = {
  customerAccessToken: string;
};

export type CustomerCartIdQuery = { customer: { lastIncompleteCheckout: { id: string } | null } | null };

export type OrderDetailsByCheckoutIdQueryVariables = {
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeLineItems: boolean;
  includeProductMetadata: boolean;
  includeProductTags: boolean;
  includeVariantMetadata: boolean;
};

export type OrderDetailsByCheckoutIdQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout', order: OrderFragment | null }
   | null };

export type CustomerQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  includeCustomerTags: boolean;
};

export type CustomerQuery = { customer: CustomerFragment | null };

export type CustomerOrderHistoryQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeLineItems: boolean;
  includeProductMetadata: boolean;
  includeProductTags: boolean;
  includeVariantMetadata: boolean;
  after?: string | null | undefined;
  first?: number | null | undefined;
};

export type CustomerOrderHistoryQuery = { customer: { firstName: string | null, lastName: string | null, orders: { pageInfo: { hasNextPage: boolean }, edges: Array<{ cursor: string, node: OrderFragment }> } } | null };

export type OrderDetailsByIdQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeLineItems: boolean;
  includeProductMetadata: boolean;
  includeProductTags: boolean;
  includeVariantMetadata: boolean;
};

export type OrderDetailsByIdQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | (
      { __typename: 'Order' }
      & OrderFragment
    )
    | { __typename: 'Page' }
    | { __typename: 'Product' }
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout' }
   | null };

export type PaymentSettingsQueryVariables = object;

export type PaymentSettingsQuery = { shop: { paymentSettings: { cardVaultUrl: string, acceptedCardBrands: Array<string>, shopifyPaymentsAccountId: string | null, supportedDigitalWallets: Array<string>, currencyCode: string, enabledPresentmentCurrencies: Array<string>, countryCode: string } } };

export type ProductQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type ProductQuery = { node:
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | (
      { __typename: 'Product' }
      & ProductFragment
    )
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout' }
   | null };

export type ProductVariantsQueryVariables = {
  id: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
};

export type ProductVariantsQuery = { product: { variants: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: VariantFragment }> } } | null };

export type ProductsByIdsQueryVariables = {
  ids: ReadonlyArray<string>;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
};

export type ProductsByIdsQuery = { nodes: Array<
    | { __typename: 'Article' }
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Page' }
    | (
      { __typename: 'Product' }
      & BasicProductFragment
    )
    | { __typename: 'ProductVariant' }
    | { __typename: 'Checkout' }
   | null> };

export type ProductIndexQueryVariables = {
  id?: string | null | undefined;
  handle?: string | null | undefined;
  sortKey?: Types.ProductCollectionSortKeys | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
};

export type ProductIndexQuery = { collection: (
    { __typename: 'Collection' }
    & ProductIndexFragment
  ) | null };

export type SavedAddressesQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
};

export type SavedAddressesQuery = { customer: SavedAddressesFragment | null };

export type SearchQueryVariables = {
  sortKey?: Types.ProductSortKeys | null | undefined;
  query?: string | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
};

export type SearchQuery = { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: ProductFragment }> } };

export type CategoryByHandleQueryVariables = {
  handle: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
};

export type CategoryByHandleQuery = { collectionByHandle: (
    { __typename: 'Collection' }
    & CategoryFragment
  ) | null };

export type ProductByHandleQueryVariables = {
  handle: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type ProductByHandleQuery = { productByHandle: (
    { __typename: 'Product' }
    & ProductFragment
  ) | null };

export type ProductsQueryVariables = {
  sortKey?: Types.ProductSortKeys | null | undefined;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<Types.HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductMetadata: boolean;
  includeProductOptions: boolean;
  includeProductTags: boolean;
  includeProductVariants: boolean;
  after?: string | null | undefined;
  before?: string | null | undefined;
  first?: number | null | undefined;
  last?: number | null | undefined;
  reverse?: boolean | null | undefined;
};

export type ProductsQuery = { products: { pageInfo: { hasNextPage: boolean, hasPreviousPage: boolean }, edges: Array<{ cursor: string, node: BasicProductFragment }> } };

export type Operations = {
  cartApiAttributesUpdate: { variables: CartApiAttributesUpdateMutationVariables, answer: CartApiAttributesUpdateMutation };
  cartApiBuyerIdentityUpdate: { variables: CartApiBuyerIdentityUpdateMutationVariables, answer: CartApiBuyerIdentityUpdateMutation };
  cartApiDiscountCodesUpdate: { variables: CartApiDiscountCodesUpdateMutationVariables, answer: CartApiDiscountCodesUpdateMutation };
  cartApiLinesAdd: { variables: CartApiLinesAddMutationVariables, answer: CartApiLinesAddMutation };
  cartApiLinesRemove: { variables: CartApiLinesRemoveMutationVariables, answer: CartApiLinesRemoveMutation };
  cartApiLinesUpdate: { variables: CartApiLinesUpdateMutationVariables, answer: CartApiLinesUpdateMutation };
  cartApiNoteUpdate: { variables: CartApiNoteUpdateMutationVariables, answer: CartApiNoteUpdateMutation };
  cartApiObjectCreate: { variables: CartApiObjectCreateMutationVariables, answer: CartApiObjectCreateMutation };
  setCartUserToken: { variables: SetCartUserTokenMutationVariables, answer: SetCartUserTokenMutation };
  checkoutCompleteWithCreditCardV2: { variables: CheckoutCompleteWithCreditCardV2MutationVariables, answer: CheckoutCompleteWithCreditCardV2Mutation };
  checkoutCreate: { variables: CheckoutCreateMutationVariables, answer: CheckoutCreateMutation };
  checkoutCustomerAssociateV2: { variables: CheckoutCustomerAssociateV2MutationVariables, answer: CheckoutCustomerAssociateV2Mutation };
  checkoutCustomerDisassociateV2: { variables: CheckoutCustomerDisassociateV2MutationVariables, answer: CheckoutCustomerDisassociateV2Mutation };
  checkoutDiscountCodeApplyV2: { variables: CheckoutDiscountCodeApplyV2MutationVariables, answer: CheckoutDiscountCodeApplyV2Mutation };
  checkoutDiscountCodeRemove: { variables: CheckoutDiscountCodeRemoveMutationVariables, answer: CheckoutDiscountCodeRemoveMutation };
  checkoutEmailUpdateV2: { variables: CheckoutEmailUpdateV2MutationVariables, answer: CheckoutEmailUpdateV2Mutation };
  checkoutLineItemsAdd: { variables: CheckoutLineItemsAddMutationVariables, answer: CheckoutLineItemsAddMutation };
  checkoutLineItemsRemove: { variables: CheckoutLineItemsRemoveMutationVariables, answer: CheckoutLineItemsRemoveMutation };
  checkoutLineItemsUpdate: { variables: CheckoutLineItemsUpdateMutationVariables, answer: CheckoutLineItemsUpdateMutation };
  checkoutShippingAddressUpdateV2: { variables: CheckoutShippingAddressUpdateV2MutationVariables, answer: CheckoutShippingAddressUpdateV2Mutation };
  checkoutShippingLineUpdate: { variables: CheckoutShippingLineUpdateMutationVariables, answer: CheckoutShippingLineUpdateMutation };
  customerAccessTokenCreate: { variables: CustomerAccessTokenCreateMutationVariables, answer: CustomerAccessTokenCreateMutation };
  customerAccessTokenDelete: { variables: CustomerAccessTokenDeleteMutationVariables, answer: CustomerAccessTokenDeleteMutation };
  customerAccessTokenRenew: { variables: CustomerAccessTokenRenewMutationVariables, answer: CustomerAccessTokenRenewMutation };
  customerAddressCreate: { variables: CustomerAddressCreateMutationVariables, answer: CustomerAddressCreateMutation };
  customerAddressDelete: { variables: CustomerAddressDeleteMutationVariables, answer: CustomerAddressDeleteMutation };
  customerAddressUpdate: { variables: CustomerAddressUpdateMutationVariables, answer: CustomerAddressUpdateMutation };
  customerCreate: { variables: CustomerCreateMutationVariables, answer: CustomerCreateMutation };
  customerDefaultAddressUpdate: { variables: CustomerDefaultAddressUpdateMutationVariables, answer: CustomerDefaultAddressUpdateMutation };
  customerRecover: { variables: CustomerRecoverMutationVariables, answer: CustomerRecoverMutation };
  customerUpdate: { variables: CustomerUpdateMutationVariables, answer: CustomerUpdateMutation };
  addressById: { variables: AddressByIdQueryVariables, answer: AddressByIdQuery };
  allCategories: { variables: AllCategoriesQueryVariables, answer: AllCategoriesQuery };
  cartApiObjectById: { variables: CartApiObjectByIdQueryVariables, answer: CartApiObjectByIdQuery };
  getCartApiDiscountCodes: { variables: GetCartApiDiscountCodesQueryVariables, answer: GetCartApiDiscountCodesQuery };
  category: { variables: CategoryQueryVariables, answer: CategoryQuery };
  availableShippingMethods: { variables: AvailableShippingMethodsQueryVariables, answer: AvailableShippingMethodsQuery };
  cartById: { variables: CartByIdQueryVariables, answer: CartByIdQuery };
  customerCart: { variables: CustomerCartQueryVariables, answer: CustomerCartQuery };
  customerCartId: { variables: CustomerCartIdQueryVariables, answer: CustomerCartIdQuery };
  orderDetailsByCheckoutId: { variables: OrderDetailsByCheckoutIdQueryVariables, answer: OrderDetailsByCheckoutIdQuery };
  customer: { variables: CustomerQueryVariables, answer: CustomerQuery };
  customerOrderHistory: { variables: CustomerOrderHistoryQueryVariables, answer: CustomerOrderHistoryQuery };
  orderDetailsById: { variables: OrderDetailsByIdQueryVariables, answer: OrderDetailsByIdQuery };
  paymentSettings: { variables: PaymentSettingsQueryVariables, answer: PaymentSettingsQuery };
  product: { variables: ProductQueryVariables, answer: ProductQuery };
  productVariants: { variables: ProductVariantsQueryVariables, answer: ProductVariantsQuery };
  productsByIds: { variables: ProductsByIdsQueryVariables, answer: ProductsByIdsQuery };
  productIndex: { variables: ProductIndexQueryVariables, answer: ProductIndexQuery };
  savedAddresses: { variables: SavedAddressesQueryVariables, answer: SavedAddressesQuery };
  search: { variables: SearchQueryVariables, answer: SearchQuery };
  categoryByHandle: { variables: CategoryByHandleQueryVariables, answer: CategoryByHandleQuery };
  productByHandle: { variables: ProductByHandleQueryVariables, answer: ProductByHandleQuery };
  products: { variables: ProductsQueryVariables, answer: ProductsQuery };
};
