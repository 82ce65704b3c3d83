import { randomBytes } from 'node:crypto';
import { decodeId } from '@framework/storefront-api/ids';
import { findCustomerByToken } from '@services/identity/identity';
import type { Customer } from '@services/seed/customers';
import { refuse } from './refuse';

type TokenPair = {
  customer: Customer;
  accessToken: string;
  refreshToken: string;
  expires: number;
  refreshExpires: number;
};

const MINUTE = 60_000;
const DAY = 24 * 60 * MINUTE;

/** The pairs of tokens. Each is stored under its access token and its refresh token. */
const pairs = new Map<string, TokenPair>();

function issue(customer: Customer, minutes: number) {
  const [accessToken, refreshToken] = [randomBytes(24).toString('hex'), randomBytes(24).toString('hex')];
  const pair = {
    customer,
    accessToken,
    refreshToken,
    expires: Date.now() + minutes * MINUTE,
    refreshExpires: Date.now() + 30 * DAY,
  };
  pairs.set(accessToken, pair).set(refreshToken, pair);
  return {
    accessToken: {
      accessToken,
      refreshToken,
      expiresAt: new Date(pair.expires).toISOString(),
      refreshExpiresAt: new Date(pair.refreshExpires).toISOString(),
    },
  };
}

const invalid = () => refuse('CREDENTIALS_INVALID', 'Credentials invalid');

/** Returns the customer of a valid access token. */
export function findCustomerByAccessToken(token: string): Customer | undefined {
  const pair = pairs.get(token);
  return pair?.accessToken === token && pair.expires > Date.now() ? pair.customer : undefined;
}

/** The mutations that create and refresh tokens. They are the only ones that need no access token. */
export const createTokenMutations = (minutes = 60) => ({
  async accessTokenCreateV2({
    input,
  }: {
    input: Record<'shopifyCustomerId' | 'shopifyCustomerAccessToken', string>;
  }) {
    const customer = await findCustomerByToken(input.shopifyCustomerAccessToken);
    if (customer?.id !== input.shopifyCustomerId) throw invalid();
    return issue(customer, minutes);
  },

  /** A refresh token can be used once. The customer's id must be sent as Base64 text. */
  accessTokenRefresh({ input }: { input: Record<'shopifyCustomerId' | 'refreshToken', string> }) {
    const pair = pairs.get(input.refreshToken);
    const isValid =
      pair?.refreshToken === input.refreshToken &&
      pair.refreshExpires > Date.now() &&
      input.shopifyCustomerId !== pair.customer.id &&
      decodeId(input.shopifyCustomerId) === pair.customer.id;
    if (!isValid) throw invalid();
    pairs.delete(pair.accessToken);
    pairs.delete(pair.refreshToken);
    return issue(pair.customer, minutes);
  },
});
