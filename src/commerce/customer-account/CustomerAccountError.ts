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

/** The answer does not say whether the service has done what it was asked for. */
export class UnclearAnswer extends CustomerAccountError {}

/** The identity service no longer knows the customer: they are to sign in again. */
export class GrantRefused extends Error {}

export const isCustomerAccountError = (value: unknown): value is CustomerAccountError =>
  value instanceof CustomerAccountError;
