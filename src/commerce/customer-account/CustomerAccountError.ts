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

export const isCustomerAccountError = (value: unknown): value is CustomerAccountError =>
  value instanceof CustomerAccountError;
