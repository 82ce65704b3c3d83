export const CustomerAccountErrorCode = {
  AuthExpired: 'AUTH_EXPIRED',
  CustomerAccountUserError: 'CUSTOMER_ACCOUNT_USER_ERROR',
  TokenRefreshFailed: 'TOKEN_REFRESH_FAILED',
} as const;

export type CustomerAccountErrorCode =
  (typeof CustomerAccountErrorCode)[keyof typeof CustomerAccountErrorCode];

export class CustomerAccountError extends Error {
  override readonly name = 'CustomerAccountError';

  constructor(
    readonly code: CustomerAccountErrorCode,
    message: string,
    cause?: unknown,
  ) {
    super(message, { cause });
  }
}

/** The failure of a request whose token the service has refused. Nothing of it was carried out. */
export class TokenRefused extends CustomerAccountError {}

/** The failure of a request whose answer leaves open if it was carried out. */
export class UnclearResponse extends CustomerAccountError {}

/** The failure of a renewal that the identity service has refused: the customer has to sign in again. */
export class GrantRefused extends Error {}

export const isCustomerAccountError = (value: unknown): value is CustomerAccountError =>
  value instanceof CustomerAccountError;
