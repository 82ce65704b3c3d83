import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';

/** How far the device's clock and the identity service's may be apart. */
export const AUTH_CLOCK_SKEW_MS = ONE_MINUTE_IN_MS;

/** A token that is good for less is renewed before it is handed out. */
export const TOKEN_REFRESH_BUFFER_MS = 5 * ONE_MINUTE_IN_MS;

export const DEFAULT_CUSTOMER_ACCOUNT_SCOPES = ['openid', 'email', 'customer-account-api:full'] as const;

/** How long a customer may take over the login page. */
export const CUSTOMER_ACCOUNT_TRANSACTION_TTL_MS = 10 * ONE_MINUTE_IN_MS;

/** How long the shopper waits for the identity service. */
export const IDENTITY_TIMEOUT_MS = 10 * ONE_SECOND_IN_MS;

/** When the answer to a renewal is given up: until then it may bring the only token that still counts. */
export const RENEWAL_TIMEOUT_MS = ONE_MINUTE_IN_MS;

export const CUSTOMER_ACCOUNT_LOGOUT_TIMEOUT_MS = 15 * ONE_SECOND_IN_MS;
