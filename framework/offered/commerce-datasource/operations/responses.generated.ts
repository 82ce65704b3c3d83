// Written by scripts/graphqlTypes/run.ts.
import type { AddressFragment, DiscountApplicationFragment, ProductFragment, VariantFragment } from '@framework/storefront-api/fragments.generated';
import type { CartApiObjectFragment, CustomerFragment, OrderFragment } from '@framework/commerce-datasource/operations/responses.generated';

export type AttributeInput = {
  key: string;
  value: string;
};

export type CartBuyerIdentityInput = {
  companyLocationId?: string | null | undefined;
  countryCode?: string | null | undefined;
  customerAccessToken?: string | null | undefined;
  email?: string | null | undefined;
  phone?: string | null | undefined;
  preferences?: CartPreferencesInput | null | undefined;
};

export type CartDeliveryCoordinatesPreferenceInput = {
  countryCode: string;
  latitude: number;
  longitude: number;
};

export type CartDeliveryPreferenceInput = {
  coordinates?: CartDeliveryCoordinatesPreferenceInput | null | undefined;
  deliveryMethod?: ReadonlyArray<string> | null | undefined;
  pickupHandle?: ReadonlyArray<string> | null | undefined;
};

export type CartErrorCode =
  | 'ADDRESS_FIELD_CONTAINS_EMOJIS'
  | 'ADDRESS_FIELD_CONTAINS_HTML_TAGS'
  | 'ADDRESS_FIELD_CONTAINS_URL'
  | 'ADDRESS_FIELD_DOES_NOT_MATCH_EXPECTED_PATTERN'
  | 'ADDRESS_FIELD_IS_REQUIRED'
  | 'ADDRESS_FIELD_IS_TOO_LONG'
  | 'BUNDLES_AND_ADDONS_CANNOT_BE_MIXED'
  | 'BUYER_CANNOT_PURCHASE_FOR_COMPANY_LOCATION'
  | 'CART_TOO_LARGE'
  | 'GIFT_CARD_RECIPIENT_INVALID'
  | 'INVALID'
  | 'INVALID_COMPANY_LOCATION'
  | 'INVALID_DELIVERY_ADDRESS_ID'
  | 'INVALID_DELIVERY_GROUP'
  | 'INVALID_DELIVERY_OPTION'
  | 'INVALID_INCREMENT'
  | 'INVALID_MERCHANDISE_LINE'
  | 'INVALID_METAFIELDS'
  | 'INVALID_PAYMENT'
  | 'INVALID_PAYMENT_DEFERRED_PAYMENT_REQUIRED'
  | 'INVALID_PAYMENT_EMPTY_CART'
  | 'INVALID_ZIP_CODE_FOR_COUNTRY'
  | 'INVALID_ZIP_CODE_FOR_PROVINCE'
  | 'LESS_THAN'
  | 'MAXIMUM_EXCEEDED'
  | 'MERCHANDISE_LINE_TRANSFORMERS_RUN_ERROR'
  | 'MERCHANDISE_NOT_APPLICABLE'
  | 'MINIMUM_NOT_MET'
  | 'MISSING_CUSTOMER_ACCESS_TOKEN'
  | 'MISSING_DISCOUNT_CODE'
  | 'MISSING_NOTE'
  | 'NOTE_TOO_LONG'
  | 'ONLY_ONE_DELIVERY_ADDRESS_CAN_BE_SELECTED'
  | 'PARENT_LINE_INVALID_REFERENCE'
  | 'PARENT_LINE_NESTING_TOO_DEEP'
  | 'PARENT_LINE_NOT_FOUND'
  | 'PARENT_LINE_OPERATION_BLOCKED'
  | 'PAYMENTS_CREDIT_CARD_BASE_EXPIRED'
  | 'PAYMENTS_CREDIT_CARD_BASE_GATEWAY_NOT_SUPPORTED'
  | 'PAYMENTS_CREDIT_CARD_GENERIC'
  | 'PAYMENTS_CREDIT_CARD_MONTH_INCLUSION'
  | 'PAYMENTS_CREDIT_CARD_NUMBER_INVALID'
  | 'PAYMENTS_CREDIT_CARD_NUMBER_INVALID_FORMAT'
  | 'PAYMENTS_CREDIT_CARD_VERIFICATION_VALUE_BLANK'
  | 'PAYMENTS_CREDIT_CARD_VERIFICATION_VALUE_INVALID_FOR_CARD_TYPE'
  | 'PAYMENTS_CREDIT_CARD_YEAR_EXPIRED'
  | 'PAYMENTS_CREDIT_CARD_YEAR_INVALID_EXPIRY_YEAR'
  | 'PAYMENT_METHOD_NOT_APPLICABLE'
  | 'PAYMENT_METHOD_NOT_SUPPORTED'
  | 'PENDING_DELIVERY_GROUPS'
  | 'PROVINCE_NOT_FOUND'
  | 'SELLING_PLAN_NOT_APPLICABLE'
  | 'SERVICE_UNAVAILABLE'
  | 'TOO_MANY_DELIVERY_ADDRESSES'
  | 'UNSPECIFIED_ADDRESS_ERROR'
  | 'VALIDATION_CUSTOM'
  | 'VARIANT_REQUIRES_SELLING_PLAN'
  | 'ZIP_CODE_NOT_SUPPORTED';

export type CartPreferencesInput = {
  delivery?: CartDeliveryPreferenceInput | null | undefined;
  wallet?: ReadonlyArray<string> | null | undefined;
};

export type CustomerAccessTokenCreateInput = {
  email: string;
  password: string;
};

export type CustomerCreateInput = {
  acceptsMarketing?: boolean | null | undefined;
  email: string;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  password: string;
  phone?: string | null | undefined;
};

export type CustomerUpdateInput = {
  acceptsMarketing?: boolean | null | undefined;
  email?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  password?: string | null | undefined;
  phone?: string | null | undefined;
};

export type HasMetafieldsIdentifier = {
  key: string;
  namespace?: string | null | undefined;
};

export type MailingAddressInput = {
  address1?: string | null | undefined;
  address2?: string | null | undefined;
  city?: string | null | undefined;
  company?: string | null | undefined;
  country?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  phone?: string | null | undefined;
  province?: string | null | undefined;
  zip?: string | null | undefined;
};

export type MoneyInput = {
  amount: string;
  currencyCode: string;
};

export type CheckoutCreateInput = {
  allowPartialAddresses?: boolean | null | undefined;
  buyerIdentity?: CheckoutBuyerIdentityInput | null | undefined;
  customAttributes?: ReadonlyArray<AttributeInput> | null | undefined;
  email?: string | null | undefined;
  lineItems?: ReadonlyArray<CheckoutLineItemInput> | null | undefined;
  note?: string | null | undefined;
  shippingAddress?: MailingAddressInput | null | undefined;
};

export type CheckoutBuyerIdentityInput = {
  countryCode: string;
};

export type CheckoutLineItemInput = {
  customAttributes?: ReadonlyArray<AttributeInput> | null | undefined;
  quantity: number;
  variantId: string;
};

export type CheckoutLineItemUpdateInput = {
  customAttributes?: ReadonlyArray<AttributeInput> | null | undefined;
  id?: string | null | undefined;
  quantity?: number | null | undefined;
  variantId?: string | null | undefined;
};

export type CreditCardPaymentInputV2 = {
  billingAddress: MailingAddressInput;
  idempotencyKey: string;
  paymentAmount: MoneyInput;
  test?: boolean | null | undefined;
  vaultId: string;
};

export type SavedAddressesFragment = { addresses: { edges: Array<{ node: AddressFragment }> }, defaultAddress: { id: string } | null };

export type CartItemFragment = { id: string, quantity: number, title: string, customAttributes: Array<{ key: string, value: string | null }>, discountAllocations: Array<{ allocatedAmount: { amount: string, currencyCode: string }, discountApplication: DiscountApplicationFragment }>, unitPrice: { amount: string, currencyCode: string } | null, variant: (
    { product: ProductFragment }
    & VariantFragment
  ) | null };

export type ShippingRateFragment = { handle: string, title: string, priceV2: { amount: string, currencyCode: string } };

export type CartFragment = { completedAt: string | null, createdAt: string, currencyCode: string, email: string | null, id: string, note: string | null, orderStatusUrl: string | null, ready: boolean, requiresShipping: boolean, taxExempt: boolean, taxesIncluded: boolean, updatedAt: string, webUrl: string, discountApplications: { edges: Array<{ cursor: string, node: DiscountApplicationFragment }> }, lineItems: { edges: Array<{ node: CartItemFragment }> }, appliedGiftCards: Array<{ id: string, lastCharacters: string, amountUsedV2: { amount: string, currencyCode: string }, balanceV2: { amount: string, currencyCode: string }, presentmentAmountUsed: { amount: string, currencyCode: string } }>, buyerIdentity: { countryCode: string | null }, customAttributes: Array<{ key: string, value: string | null }>, lineItemsSubtotalPrice: { amount: string, currencyCode: string }, paymentDueV2: { amount: string, currencyCode: string }, shippingAddress: AddressFragment | null, shippingDiscountAllocations: Array<{ allocatedAmount: { amount: string, currencyCode: string }, discountApplication: DiscountApplicationFragment }>, shippingLine: ShippingRateFragment | null, subtotalPriceV2: { amount: string, currencyCode: string }, totalDuties: { amount: string, currencyCode: string } | null, totalPriceV2: { amount: string, currencyCode: string }, totalTaxV2: { amount: string, currencyCode: string } };

export type PaymentFragment = { errorMessage: string | null, id: string, idempotencyKey: string | null, nextActionUrl: string | null, ready: boolean, test: boolean, amountV2: { amount: string, currencyCode: string }, billingAddress: AddressFragment | null, checkout: { id: string }, creditCard: { brand: string | null, expiryMonth: number | null, expiryYear: number | null, firstDigits: string | null, firstName: string | null, lastDigits: string | null, lastName: string | null, maskedNumber: string | null } | null, transaction: { kind: string, statusV2: string | null, test: boolean, amountV2: { amount: string, currencyCode: string } } | null };

export type CartApiAttributesUpdateMutationVariables = {
  attributes: ReadonlyArray<AttributeInput>;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiAttributesUpdateMutation = { cartAttributesUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type CartApiNoteUpdateMutationVariables = {
  note: string;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeCustomerTags: boolean;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeSellingPlans: boolean;
  includeStoreAvailability: boolean;
};

export type CartApiNoteUpdateMutation = { cartNoteUpdate: { cart: CartApiObjectFragment | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }>, warnings: Array<{ code: string, message: string, target: string }> } | null };

export type SetCartUserTokenMutationVariables = {
  buyerIdentity: CartBuyerIdentityInput;
  cartId: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
};

export type SetCartUserTokenMutation = { cartBuyerIdentityUpdate: { cart: { id: string } | null, userErrors: Array<{ code: CartErrorCode | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCompleteWithCreditCardV2MutationVariables = {
  checkoutId: string;
  payment: CreditCardPaymentInputV2;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeLineItems: boolean;
  includeProductMetadata: boolean;
  includeProductTags: boolean;
  includeVariantMetadata: boolean;
};

export type CheckoutCompleteWithCreditCardV2Mutation = { checkoutCompleteWithCreditCardV2: { checkout: { order: OrderFragment | null } | null, payment: PaymentFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutCreateMutationVariables = {
  input: CheckoutCreateInput;
  queueToken?: string | null | undefined;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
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
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutDiscountCodeApplyV2Mutation = { checkoutDiscountCodeApplyV2: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutDiscountCodeRemoveMutationVariables = {
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutDiscountCodeRemoveMutation = { checkoutDiscountCodeRemove: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutEmailUpdateV2MutationVariables = {
  checkoutId: string;
  email: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutEmailUpdateV2Mutation = { checkoutEmailUpdateV2: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsAddMutationVariables = {
  lineItems: ReadonlyArray<CheckoutLineItemInput>;
  checkoutId: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsAddMutation = { checkoutLineItemsAdd: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsRemoveMutationVariables = {
  checkoutId: string;
  lineItemIds: ReadonlyArray<string>;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsRemoveMutation = { checkoutLineItemsRemove: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutLineItemsUpdateMutationVariables = {
  checkoutId: string;
  lineItems: ReadonlyArray<CheckoutLineItemUpdateInput>;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutLineItemsUpdateMutation = { checkoutLineItemsUpdate: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutShippingAddressUpdateV2MutationVariables = {
  shippingAddress: MailingAddressInput;
  checkoutId: string;
};

export type CheckoutShippingAddressUpdateV2Mutation = { checkoutShippingAddressUpdateV2: { checkout: { id: string } | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CheckoutShippingLineUpdateMutationVariables = {
  checkoutId: string;
  shippingRateHandle: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CheckoutShippingLineUpdateMutation = { checkoutShippingLineUpdate: { checkout: CartFragment | null, checkoutUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerAccessTokenCreateMutationVariables = {
  input: CustomerAccessTokenCreateInput;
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
  address: MailingAddressInput;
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
  address: MailingAddressInput;
};

export type CustomerAddressUpdateMutation = { customerAddressUpdate: { customerAddress: AddressFragment | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type CustomerCreateMutationVariables = {
  input: CustomerCreateInput;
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
  customer: CustomerUpdateInput;
  includeCustomerTags: boolean;
};

export type CustomerUpdateMutation = { customerUpdate: { customer: CustomerFragment | null, customerAccessToken: { accessToken: string, expiresAt: string } | null, customerUserErrors: Array<{ code: string | null, field: Array<string> | null, message: string }> } | null };

export type AddressByIdQueryVariables = {
  id: string;
};

export type AddressByIdQuery = { node:
    | { __typename: 'Collection' }
    | (
      { __typename: 'MailingAddress' }
      & AddressFragment
    )
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | { __typename: 'Checkout' }
   | null };

export type GetCartApiDiscountCodesQueryVariables = {
  id: string;
};

export type GetCartApiDiscountCodesQuery = { cart: { discountCodes: Array<{ code: string }> } | null };

export type AvailableShippingMethodsQueryVariables = {
  id: string;
};

export type AvailableShippingMethodsQuery = { node:
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | { __typename: 'Checkout', availableShippingRates: { ready: boolean, shippingRates: Array<ShippingRateFragment> | null } | null }
   | null };

export type CartByIdQueryVariables = {
  id: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeInventory: boolean;
  includeProductTags: boolean;
  includeStoreAvailability: boolean;
};

export type CartByIdQuery = { node:
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | (
      { __typename: 'Checkout' }
      & CartFragment
    )
   | null };

export type CustomerCartQueryVariables = {
  customerAccessToken: string;
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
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
  metafieldsIdentifiers: ReadonlyArray<HasMetafieldsIdentifier>;
  includeLineItems: boolean;
  includeProductMetadata: boolean;
  includeProductTags: boolean;
  includeVariantMetadata: boolean;
};

export type OrderDetailsByCheckoutIdQuery = { node:
    | { __typename: 'Collection' }
    | { __typename: 'MailingAddress' }
    | { __typename: 'Order' }
    | { __typename: 'Product' }
    | { __typename: 'Checkout', order: OrderFragment | null }
   | null };

export type CustomerQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
  includeCustomerTags: boolean;
};

export type CustomerQuery = { customer: CustomerFragment | null };

export type PaymentSettingsQueryVariables = object;

export type PaymentSettingsQuery = { shop: { paymentSettings: { cardVaultUrl: string, acceptedCardBrands: Array<string>, shopifyPaymentsAccountId: string | null, supportedDigitalWallets: Array<string>, currencyCode: string, enabledPresentmentCurrencies: Array<string>, countryCode: string } } };

export type SavedAddressesQueryVariables = {
  customerAccessToken: string;
  country?: string | null | undefined;
  language?: string | null | undefined;
};

export type SavedAddressesQuery = { customer: SavedAddressesFragment | null };

export type Operations = {
  cartApiAttributesUpdate: { variables: CartApiAttributesUpdateMutationVariables, answer: CartApiAttributesUpdateMutation };
  cartApiNoteUpdate: { variables: CartApiNoteUpdateMutationVariables, answer: CartApiNoteUpdateMutation };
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
  getCartApiDiscountCodes: { variables: GetCartApiDiscountCodesQueryVariables, answer: GetCartApiDiscountCodesQuery };
  availableShippingMethods: { variables: AvailableShippingMethodsQueryVariables, answer: AvailableShippingMethodsQuery };
  cartById: { variables: CartByIdQueryVariables, answer: CartByIdQuery };
  customerCart: { variables: CustomerCartQueryVariables, answer: CustomerCartQuery };
  customerCartId: { variables: CustomerCartIdQueryVariables, answer: CustomerCartIdQuery };
  orderDetailsByCheckoutId: { variables: OrderDetailsByCheckoutIdQueryVariables, answer: OrderDetailsByCheckoutIdQuery };
  customer: { variables: CustomerQueryVariables, answer: CustomerQuery };
  paymentSettings: { variables: PaymentSettingsQueryVariables, answer: PaymentSettingsQuery };
  savedAddresses: { variables: SavedAddressesQueryVariables, answer: SavedAddressesQuery };
};
