import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';

/** The allowed clock difference between the device and the identity service. */
export const AUTH_CLOCK_SKEW_MS = ONE_MINUTE_IN_MS;

/** Tokens that expire within this time are renewed before they are used. */
export const TOKEN_REFRESH_BUFFER_MS = 5 * ONE_MINUTE_IN_MS;

/** The value for payments. It is higher, since the shop removes a buyer from the bag when their token expires. */
export const PAYMENT_BUFFER_MS = 10 * ONE_MINUTE_IN_MS;

/** How long a bag and its payment wait for a new token: a failing identity service must not stop a sale. */
export const PURCHASE_TOKEN_TIMEOUT_MS = 4 * ONE_SECOND_IN_MS;

export const DEFAULT_CUSTOMER_ACCOUNT_SCOPES = ['openid', 'email', 'customer-account-api:full'] as const;

/** How long a customer may take to sign in on the login page. */
export const CUSTOMER_ACCOUNT_TRANSACTION_TTL_MS = 10 * ONE_MINUTE_IN_MS;

export const IDENTITY_TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;

/**
 * Timeout of requests for tokens. It is long, since a renewal makes the old tokens invalid, and a shopper who signs in
 * can close the login.
 */
export const TOKENS_TIMEOUT_MS = ONE_MINUTE_IN_MS;

export const CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS = 15 * ONE_SECOND_IN_MS;
