/** The session at the customer-account service. Nobody can sign in yet, so there is none. */

export type CustomerAccountSession = {
  accessToken: string;
  /** In milliseconds since 1970. */
  expiresAt: number;
  idToken: string;
  refreshToken: string;
};

/** Brings the session that the device keeps back into use. */
export async function hydrateCustomerAccountSession(): Promise<CustomerAccountSession | undefined> {
  return undefined;
}

/** A token that is good for some minutes more; nothing without a session. */
export async function getValidCustomerAccountAccessToken(): Promise<string | undefined> {
  return undefined;
}

/** Takes the link with which the service sends a customer back who has signed in. */
export async function finalizeCustomerAccountAuthorization(
  _callbackUrl: string,
): Promise<CustomerAccountSession> {
  throw new Error('Signing in is not possible yet.');
}
