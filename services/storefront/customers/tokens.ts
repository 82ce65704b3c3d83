import { randomBytes } from 'node:crypto';
import { perSession, type Session } from '@services/core/testSessions';
import type { Account } from '@services/customerAccount/accounts';

type Token = { account: Account; expires: number };

const DAY = 86_400_000;

const getTokens = perSession(() => new Map<string, Token>());

function storeToken(session: Session, accessToken: string, account: Account) {
  const { customerTokenDays = 30 } = session.values;
  const expires = Date.now() + customerTokenDays * DAY;
  getTokens(session).set(accessToken, { account, expires });
  return { accessToken, expiresAt: new Date(expires).toISOString() };
}

export const createToken = (session: Session, account: Account) =>
  storeToken(session, randomBytes(16).toString('hex'), account);

/** Returns the customer of a valid token that the storefront has created. */
export function findAccountByToken(session: Session, accessToken: string): Account | undefined {
  const token = getTokens(session).get(accessToken);
  return token && token.expires > Date.now() ? token.account : undefined;
}

/** Extends a token. An expired token stays invalid. */
export function renewToken(session: Session, accessToken: string) {
  const account = findAccountByToken(session, accessToken);
  return account && storeToken(session, accessToken, account);
}

export const deleteToken = (session: Session, accessToken: string): boolean =>
  findAccountByToken(session, accessToken) !== undefined && getTokens(session).delete(accessToken);

/** Revokes all tokens of a customer, for example after a change of the password. */
export function deleteTokensOf(session: Session, account: Account): void {
  const tokens = getTokens(session);
  for (const [accessToken, token] of tokens) if (token.account === account) tokens.delete(accessToken);
}
