import { randomBytes } from 'node:crypto';
import type { Account } from '@services/accounts/accounts';
import { getSession } from '@services/core/steering';

type Token = { account: Account; expires: number };

const DAY = 86_400_000;

const tokens = new WeakMap<object, Map<string, Token>>();

function tokensOf(sessionId: string): Map<string, Token> {
  const session = getSession(sessionId);
  const known = tokens.get(session) ?? new Map<string, Token>();
  tokens.set(session, known);
  return known;
}

/** A month, unless a test has set its session's value "customerTokenDays"; below zero, a token has ended already. */
function nextEnd(sessionId: string): number {
  const days = getSession(sessionId).values.get('customerTokenDays');
  return Date.now() + (typeof days === 'number' ? days : 30) * DAY;
}

function extend(sessionId: string, accessToken: string, account: Account) {
  const expires = nextEnd(sessionId);
  tokensOf(sessionId).set(accessToken, { account, expires });
  return { accessToken, expiresAt: new Date(expires).toISOString() };
}

export const createToken = (sessionId: string, account: Account) =>
  extend(sessionId, randomBytes(16).toString('hex'), account);

/** The customer whom a token lets in. */
export function findByToken(sessionId: string, accessToken: string): Account | undefined {
  const token = tokensOf(sessionId).get(accessToken);
  return token && token.expires > Date.now() ? token.account : undefined;
}

/** The same token, for longer. One that has ended stays so. */
export function renewToken(sessionId: string, accessToken: string) {
  const account = findByToken(sessionId, accessToken);
  return account && extend(sessionId, accessToken, account);
}

export const deleteToken = (sessionId: string, accessToken: string): boolean =>
  findByToken(sessionId, accessToken) !== undefined && tokensOf(sessionId).delete(accessToken);

/** A new password ends what was let in with the old one. */
export function deleteTokensOf(sessionId: string, account: Account): void {
  const known = tokensOf(sessionId);
  for (const [accessToken, token] of known) if (token.account === account) known.delete(accessToken);
}
