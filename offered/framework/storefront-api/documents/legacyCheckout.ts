/**
 * The schema of the platform's previous checkout. The published schema no longer has it, but the framework's two
 * shop clients keep its operations for stores that still support them. The local storefront refuses them, like the
 * platform.
 */
export const legacyCheckoutSchema = `
  extend type Customer {
    lastIncompleteCheckout: Checkout
  }

  extend type Mutation {
    checkoutCompleteWithCreditCardV2(checkoutId: ID!, payment: CreditCardPaymentInputV2!): CheckoutPaymentPayload
    checkoutCreate(input: CheckoutCreateInput!, queueToken: String): CheckoutCreatePayload
    checkoutCustomerAssociateV2(checkoutId: ID!, customerAccessToken: String!): CheckoutCustomerPayload
    checkoutCustomerDisassociateV2(checkoutId: ID!): CheckoutPayload
    checkoutDiscountCodeApplyV2(checkoutId: ID!, discountCode: String!): CheckoutPayload
    checkoutDiscountCodeRemove(checkoutId: ID!): CheckoutPayload
    checkoutEmailUpdateV2(checkoutId: ID!, email: String!): CheckoutPayload
    checkoutLineItemsAdd(checkoutId: ID!, lineItems: [CheckoutLineItemInput!]!): CheckoutPayload
    checkoutLineItemsRemove(checkoutId: ID!, lineItemIds: [ID!]!): CheckoutPayload
    checkoutLineItemsUpdate(checkoutId: ID!, lineItems: [CheckoutLineItemUpdateInput!]!): CheckoutPayload
    checkoutShippingAddressUpdateV2(checkoutId: ID!, shippingAddress: MailingAddressInput!): CheckoutPayload
    checkoutShippingLineUpdate(checkoutId: ID!, shippingRateHandle: String!): CheckoutPayload
  }

  type CheckoutPayload {
    checkout: Checkout
    checkoutUserErrors: [CheckoutUserError!]!
  }

  type CheckoutCreatePayload {
    checkout: Checkout
    checkoutUserErrors: [CheckoutUserError!]!
    queueToken: String
  }

  type CheckoutCustomerPayload {
    checkout: Checkout
    checkoutUserErrors: [CheckoutUserError!]!
    customer: Customer
  }

  type CheckoutPaymentPayload {
    checkout: Checkout
    checkoutUserErrors: [CheckoutUserError!]!
    payment: Payment
  }

  type CheckoutUserError {
    code: CheckoutErrorCode
    field: [String!]
    message: String!
  }

  scalar CheckoutErrorCode

  type Checkout implements Node {
    appliedGiftCards: [CheckoutGiftCard!]!
    availableShippingRates: AvailableShippingRates
    buyerIdentity: CheckoutBuyerIdentity!
    completedAt: DateTime
    createdAt: DateTime!
    currencyCode: CurrencyCode!
    customAttributes: [Attribute!]!
    discountApplications(first: Int): DiscountApplicationConnection!
    email: String
    id: ID!
    lineItems(first: Int): CheckoutLineItemConnection!
    lineItemsSubtotalPrice: MoneyV2!
    note: String
    order: Order
    orderStatusUrl: URL
    paymentDueV2: MoneyV2!
    ready: Boolean!
    requiresShipping: Boolean!
    shippingAddress: MailingAddress
    shippingDiscountAllocations: [DiscountAllocation!]!
    shippingLine: ShippingRate
    subtotalPriceV2: MoneyV2!
    taxExempt: Boolean!
    taxesIncluded: Boolean!
    totalDuties: MoneyV2
    totalPriceV2: MoneyV2!
    totalTaxV2: MoneyV2!
    updatedAt: DateTime!
    webUrl: URL!
  }

  type CheckoutGiftCard {
    amountUsedV2: MoneyV2!
    balanceV2: MoneyV2!
    id: ID!
    lastCharacters: String!
    presentmentAmountUsed: MoneyV2!
  }

  type CheckoutBuyerIdentity {
    countryCode: CountryCode
  }

  type CheckoutLineItemConnection {
    edges: [CheckoutLineItemEdge!]!
  }

  type CheckoutLineItemEdge {
    node: CheckoutLineItem!
  }

  type CheckoutLineItem {
    customAttributes: [Attribute!]!
    discountAllocations: [DiscountAllocation!]!
    id: ID!
    quantity: Int!
    title: String!
    unitPrice: MoneyV2
    variant: ProductVariant
  }

  type AvailableShippingRates {
    ready: Boolean!
    shippingRates: [ShippingRate!]
  }

  type ShippingRate {
    handle: String!
    priceV2: MoneyV2!
    title: String!
  }

  type Payment {
    amountV2: MoneyV2!
    billingAddress: MailingAddress
    checkout: Checkout!
    creditCard: CreditCard
    errorMessage: String
    id: ID!
    idempotencyKey: String
    nextActionUrl: URL
    ready: Boolean!
    test: Boolean!
    transaction: Transaction
  }

  type CreditCard {
    brand: String
    expiryMonth: Int
    expiryYear: Int
    firstDigits: String
    firstName: String
    lastDigits: String
    lastName: String
    maskedNumber: String
  }

  type Transaction {
    amountV2: MoneyV2!
    kind: String!
    statusV2: String
    test: Boolean!
  }

  input CheckoutCreateInput {
    allowPartialAddresses: Boolean
    buyerIdentity: CheckoutBuyerIdentityInput
    customAttributes: [AttributeInput!]
    email: String
    lineItems: [CheckoutLineItemInput!]
    note: String
    shippingAddress: MailingAddressInput
  }

  input CheckoutBuyerIdentityInput {
    countryCode: CountryCode!
  }

  input CheckoutLineItemInput {
    customAttributes: [AttributeInput!]
    quantity: Int!
    variantId: ID!
  }

  input CheckoutLineItemUpdateInput {
    customAttributes: [AttributeInput!]
    id: ID
    quantity: Int
    variantId: ID
  }

  input CreditCardPaymentInputV2 {
    billingAddress: MailingAddressInput!
    idempotencyKey: String!
    paymentAmount: MoneyInput!
    test: Boolean
    vaultId: String!
  }
`;
