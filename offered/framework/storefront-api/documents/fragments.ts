import { ATTRIBUTES, DISCOUNT_ALLOCATIONS, MONEY } from './baseFragments';
import type { Fragments } from './documentBuilder';

/** Creates the fragments of the address book, and of the previous checkout. `checkoutFields` are additional fields of a checkout. */
export const createCheckoutFragments = (checkoutFields = '') =>
  ({
    SavedAddresses: `on Customer {
    addresses(first: 100) { edges { node { ...Address } } }
    defaultAddress { id }
  }`,

    CartItem: `on CheckoutLineItem {
    customAttributes ${ATTRIBUTES}
    discountAllocations ${DISCOUNT_ALLOCATIONS}
    id
    quantity
    title
    unitPrice ${MONEY}
    variant {
      ...Variant
      product { ...Product }
    }
  }`,

    ShippingRate: `on ShippingRate {
    handle
    priceV2 ${MONEY}
    title
  }`,

    /** A checkout. The fragment of a cart is `CartApiObject`. */
    Cart: `on Checkout {
    discountApplications(first: 250) { edges { cursor node { ...DiscountApplication } } }
    lineItems(first: 250) { edges { node { ...CartItem } } }
    appliedGiftCards {
      amountUsedV2 ${MONEY}
      balanceV2 ${MONEY}
      id
      lastCharacters
      presentmentAmountUsed ${MONEY}
    }
    buyerIdentity { countryCode }
    completedAt
    createdAt
    currencyCode
    customAttributes ${ATTRIBUTES}
    email
    id
    lineItemsSubtotalPrice ${MONEY}
    note
    orderStatusUrl
    paymentDueV2 ${MONEY}
    ready
    requiresShipping
    shippingAddress { ...Address }
    shippingDiscountAllocations ${DISCOUNT_ALLOCATIONS}
    shippingLine { ...ShippingRate }
    subtotalPriceV2 ${MONEY}
    taxExempt
    taxesIncluded
    totalDuties ${MONEY}
    totalPriceV2 ${MONEY}
    totalTaxV2 ${MONEY}
    updatedAt
    webUrl
    ${checkoutFields}
  }`,

    Payment: `on Payment {
    amountV2 ${MONEY}
    billingAddress { ...Address }
    checkout { id }
    creditCard {
      brand
      expiryMonth
      expiryYear
      firstDigits
      firstName
      lastDigits
      lastName
      maskedNumber
    }
    errorMessage
    id
    idempotencyKey
    nextActionUrl
    ready
    test
    transaction { amountV2 ${MONEY} kind statusV2 test }
  }`,
  }) satisfies Fragments;
