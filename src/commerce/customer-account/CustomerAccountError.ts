export const CustomerAccountErrorCode = {
  AuthExpired: 'AUTH_EXPIRED',
  /** Any other failed request, not only one with a wrong input. */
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

/** Thrown when the service has refused the request's token. Nothing was carried out. */
export class TokenRefusedError extends CustomerAccountError {}

/** Thrown when the response leaves open whether the request was carried out. */
export class UnknownOutcomeError extends CustomerAccountError {
  /** Read by `isOutcomeUnknown`. */
  readonly isOutcomeUnknown = true;
}

/** Thrown when the identity service has refused a renewal: the customer has to sign in again. */
export class GrantRefusedError extends Error {}
