import { randomBytes } from 'node:crypto';
import type { Account } from '@services/accounts/accounts';
import { getSession, perSession } from '@services/core/testSessions';

type Token = { account: Account; expires: number };

const DAY = 86_400_000;

const getTokens = perSession(() => new Map<string, Token>());

/**
 * Returns the time at which a new token expires: in a month, or after the days that a test has set as
 * "customerTokenDays". With a negative number the token has already expired.
 */
function getNewExpiry(sessionId: string): number {
  const days = getSession(sessionId).values.get('customerTokenDays');
  return Date.now() + (typeof days === 'number' ? days : 30) * DAY;
}

function storeToken(sessionId: string, accessToken: string, account: Account) {
  const expires = getNewExpiry(sessionId);
  getTokens(sessionId).set(accessToken, { account, expires });
  return { accessToken, expiresAt: new Date(expires).toISOString() };
}

export const createToken = (sessionId: string, account: Account) =>
  storeToken(sessionId, randomBytes(16).toString('hex'), account);

/** Returns the customer of a valid token. */
export function findAccountByToken(sessionId: string, accessToken: string): Account | undefined {
  const token = getTokens(sessionId).get(accessToken);
  return token && token.expires > Date.now() ? token.account : undefined;
}

/** Extends a token. An expired token stays invalid. */
export function renewToken(sessionId: string, accessToken: string) {
  const account = findAccountByToken(sessionId, accessToken);
  return account && storeToken(sessionId, accessToken, account);
}

export const deleteToken = (sessionId: string, accessToken: string): boolean =>
  findAccountByToken(sessionId, accessToken) !== undefined && getTokens(sessionId).delete(accessToken);

/** Revokes all tokens of a customer, for example after a change of the password. */
export function deleteTokensOf(sessionId: string, account: Account): void {
  const tokens = getTokens(sessionId);
  for (const [accessToken, token] of tokens) if (token.account === account) tokens.delete(accessToken);
}
