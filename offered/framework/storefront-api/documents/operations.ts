import { CODED_ERRORS, cartResponse, IN_CONTEXT } from './baseOperations';
import type { Operations } from './documentBuilder';

const PLAIN_ERRORS = '{ field message }';
const TOKEN = '{ accessToken expiresAt }';

const checkoutResponse = `{ checkout { ...Cart } checkoutUserErrors ${CODED_ERRORS} }`;

/** The operations of both shop clients that this app does not send. */
export const offeredOperations = {
  cartApiAttributesUpdate: `mutation ($attributes: [AttributeInput!]!, $cartId: ID!) ${IN_CONTEXT} {
    cartAttributesUpdate(attributes: $attributes, cartId: $cartId) ${cartResponse}
  }`,
  cartApiNoteUpdate: `mutation ($note: String!, $cartId: ID!) ${IN_CONTEXT} {
    cartNoteUpdate(note: $note, cartId: $cartId) ${cartResponse}
  }`,
  setCartUserToken: `mutation ($buyerIdentity: CartBuyerIdentityInput!, $cartId: ID!) ${IN_CONTEXT} {
    cartBuyerIdentityUpdate(buyerIdentity: $buyerIdentity, cartId: $cartId) {
      cart { id }
      userErrors ${CODED_ERRORS}
    }
  }`,

  checkoutCompleteWithCreditCardV2: `mutation ($checkoutId: ID!, $payment: CreditCardPaymentInputV2!) {
    checkoutCompleteWithCreditCardV2(checkoutId: $checkoutId, payment: $payment) {
      checkout { order { ...Order } }
      payment { ...Payment }
      checkoutUserErrors ${CODED_ERRORS}
    }
  }`,
  checkoutCreate: `mutation ($input: CheckoutCreateInput!, $queueToken: String) {
    checkoutCreate(input: $input, queueToken: $queueToken) {
      queueToken
      checkout { ...Cart }
      checkoutUserErrors ${CODED_ERRORS}
    }
  }`,
  checkoutCustomerAssociateV2: `mutation ($checkoutId: ID!, $customerAccessToken: String!) {
    checkoutCustomerAssociateV2(checkoutId: $checkoutId, customerAccessToken: $customerAccessToken) {
      checkout { id }
      checkoutUserErrors ${CODED_ERRORS}
      customer { id }
    }
  }`,
  checkoutCustomerDisassociateV2: `mutation ($checkoutId: ID!) {
    checkoutCustomerDisassociateV2(checkoutId: $checkoutId) { checkoutUserErrors ${CODED_ERRORS} }
  }`,
  checkoutDiscountCodeApplyV2: `mutation ($discountCode: String!, $checkoutId: ID!) {
    checkoutDiscountCodeApplyV2(discountCode: $discountCode, checkoutId: $checkoutId) ${checkoutResponse}
  }`,
  checkoutDiscountCodeRemove: `mutation ($checkoutId: ID!) {
    checkoutDiscountCodeRemove(checkoutId: $checkoutId) ${checkoutResponse}
  }`,
  checkoutEmailUpdateV2: `mutation ($checkoutId: ID!, $email: String!) {
    checkoutEmailUpdateV2(checkoutId: $checkoutId, email: $email) ${checkoutResponse}
  }`,
  checkoutLineItemsAdd: `mutation ($lineItems: [CheckoutLineItemInput!]!, $checkoutId: ID!) {
    checkoutLineItemsAdd(lineItems: $lineItems, checkoutId: $checkoutId) ${checkoutResponse}
  }`,
  checkoutLineItemsRemove: `mutation ($checkoutId: ID!, $lineItemIds: [ID!]!) {
    checkoutLineItemsRemove(checkoutId: $checkoutId, lineItemIds: $lineItemIds) ${checkoutResponse}
  }`,
  checkoutLineItemsUpdate: `mutation ($checkoutId: ID!, $lineItems: [CheckoutLineItemUpdateInput!]!) {
    checkoutLineItemsUpdate(checkoutId: $checkoutId, lineItems: $lineItems) ${checkoutResponse}
  }`,
  checkoutShippingAddressUpdateV2: `mutation ($shippingAddress: MailingAddressInput!, $checkoutId: ID!) {
    checkoutShippingAddressUpdateV2(shippingAddress: $shippingAddress, checkoutId: $checkoutId) {
      checkout { id }
      checkoutUserErrors ${CODED_ERRORS}
    }
  }`,
  checkoutShippingLineUpdate: `mutation ($checkoutId: ID!, $shippingRateHandle: String!) {
    checkoutShippingLineUpdate(checkoutId: $checkoutId, shippingRateHandle: $shippingRateHandle) ${checkoutResponse}
  }`,

  customerAccessTokenCreate: `mutation ($input: CustomerAccessTokenCreateInput!) {
    customerAccessTokenCreate(input: $input) {
      customerAccessToken ${TOKEN}
      customerUserErrors ${CODED_ERRORS}
    }
  }`,
  customerAccessTokenDelete: `mutation ($customerAccessToken: String!) {
    customerAccessTokenDelete(customerAccessToken: $customerAccessToken) {
      deletedAccessToken
      deletedCustomerAccessTokenId
      userErrors ${PLAIN_ERRORS}
    }
  }`,
  customerAccessTokenRenew: `mutation ($customerAccessToken: String!) {
    customerAccessTokenRenew(customerAccessToken: $customerAccessToken) {
      userErrors ${PLAIN_ERRORS}
      customerAccessToken ${TOKEN}
    }
  }`,
  customerAddressCreate: `mutation ($customerAccessToken: String!, $address: MailingAddressInput!) {
    customerAddressCreate(customerAccessToken: $customerAccessToken, address: $address) {
      customerAddress { ...Address }
      customerUserErrors ${CODED_ERRORS}
    }
  }`,
  customerAddressDelete: `mutation ($id: ID!, $customerAccessToken: String!) {
    customerAddressDelete(id: $id, customerAccessToken: $customerAccessToken) {
      customerUserErrors ${CODED_ERRORS}
      deletedCustomerAddressId
    }
  }`,
  customerAddressUpdate: `mutation ($customerAccessToken: String!, $id: ID!, $address: MailingAddressInput!) {
    customerAddressUpdate(customerAccessToken: $customerAccessToken, id: $id, address: $address) {
      customerAddress { ...Address }
      customerUserErrors ${CODED_ERRORS}
    }
  }`,
  customerCreate: `mutation ($input: CustomerCreateInput!) {
    customerCreate(input: $input) {
      userErrors ${PLAIN_ERRORS}
      customer { ...Customer }
      customerUserErrors ${PLAIN_ERRORS}
    }
  }`,
  customerDefaultAddressUpdate: `mutation ($customerAccessToken: String!, $addressId: ID!) {
    customerDefaultAddressUpdate(customerAccessToken: $customerAccessToken, addressId: $addressId) {
      customer { id }
      customerUserErrors ${CODED_ERRORS}
    }
  }`,
  customerRecover: `mutation ($email: String!) {
    customerRecover(email: $email) { customerUserErrors ${CODED_ERRORS} }
  }`,
  customerUpdate: `mutation ($customerAccessToken: String!, $customer: CustomerUpdateInput!) {
    customerUpdate(customerAccessToken: $customerAccessToken, customer: $customer) {
      customer { ...Customer }
      customerAccessToken ${TOKEN}
      customerUserErrors ${CODED_ERRORS}
    }
  }`,

  addressById: 'query ($id: ID!) { node(id: $id) { __typename ...Address } }',
  getCartApiDiscountCodes: 'query ($id: ID!) { cart(id: $id) { discountCodes { code } } }',
  availableShippingMethods: `query ($id: ID!) {
    node(id: $id) {
      __typename
      ... on Checkout { availableShippingRates { ready shippingRates { ...ShippingRate } } }
    }
  }`,
  cartById: 'query ($id: ID!) { node(id: $id) { __typename ...Cart } }',
  customerCart: `query ($customerAccessToken: String!) {
    customer(customerAccessToken: $customerAccessToken) { lastIncompleteCheckout { ...Cart } }
  }`,
  customerCartId: `query ($customerAccessToken: String!) {
    customer(customerAccessToken: $customerAccessToken) { lastIncompleteCheckout { id } }
  }`,
  orderDetailsByCheckoutId: `query ($checkoutId: ID!) {
    node(id: $checkoutId) { __typename ... on Checkout { order { ...Order } } }
  }`,
  customer: `query ($customerAccessToken: String!) ${IN_CONTEXT} {
    customer(customerAccessToken: $customerAccessToken) { ...Customer }
  }`,
  paymentSettings: `query {
    shop {
      paymentSettings {
        cardVaultUrl
        acceptedCardBrands
        shopifyPaymentsAccountId
        supportedDigitalWallets
        currencyCode
        enabledPresentmentCurrencies
        countryCode
      }
    }
  }`,
  savedAddresses: `query ($customerAccessToken: String!) ${IN_CONTEXT} {
    customer(customerAccessToken: $customerAccessToken) { ...SavedAddresses }
  }`,
} satisfies Operations;
