import { clearWebPageData } from '@platform/media/webPageData';
import { logError } from '@/core/logging/console';
import { startNewSession } from '@/core/session/session';
import { waitForPendingSignOut } from '@/core/session/signOut';
import { getCustomerAccountConfig } from './config';
import { discoveryService } from './discoveryService';
import { endPreviousSessions } from './endPreviousSessions';
import { generatePkceTransaction, getCodeChallenge, isPkceTransactionExpired } from './pkce';
import { setCustomerAccountSessionState } from './session';
import {
  type CustomerAccountSession,
  getPendingLogout,
  getPkceTransaction,
  removePendingLogout,
  removePkceTransaction,
  setPkceTransaction,
} from './storedSession';
import { type AuthorizationCode, exchangeAuthorizationCode } from './tokens';

/** The number of sign-ins that have been started. */
let signInCount = 0;

/**
 * Starts a sign-in, and returns the URL of the login page, with the customer's e-mail address filled in if it is known.
 * Earlier sign-ins can then no longer be finished.
 */
export async function startCustomerAccountAuthorization(loginHint?: string): Promise<string> {
  signInCount += 1;
  const signInNumber = signInCount;
  // The sign-out must finish first, since it would also remove this sign-in's secrets.
  await waitForPendingSignOut();
  await endPreviousSessions().catch(logError);
  const { oauthClientId, oauthRedirectUri, scopes, shopDomain } = await getCustomerAccountConfig();
  const { authorization_endpoint } = await discoveryService.getOpenIdConfig(shopDomain);
  const transaction = generatePkceTransaction();
  // Skipped if the shopper has closed this login and opened another one. Cookies are cleared, since those of a previous
  // sign-in on a web page would open that account.
  if (signInNumber === signInCount) await Promise.all([setPkceTransaction(transaction), clearWebPageData()]);
  const url = new URL(authorization_endpoint);
  const parameters = {
    scope: scopes.join(' '),
    client_id: oauthClientId,
    response_type: 'code',
    redirect_uri: oauthRedirectUri,
    state: transaction.state,
    nonce: transaction.nonce,
    code_challenge: getCodeChallenge(transaction.codeVerifier),
    code_challenge_method: 'S256',
    ...(loginHint && { login_hint: loginHint }),
    // Shows the login form, even if somebody is still signed in on the login page.
    ...((await getPendingLogout()) && { prompt: 'login' }),
  };
  for (const [name, value] of Object.entries(parameters)) url.searchParams.append(name, value);
  return url.href;
}

const getParameter = (callbackUrl: string, name: string) => new URL(callbackUrl).searchParams.get(name);

/** Returns whether a link belongs to the pending sign-in. Anybody can write a link that looks like a callback. */
export async function isAwaitedCallback(callbackUrl: string): Promise<boolean> {
  const transaction = await getPkceTransaction();
  return transaction !== undefined && transaction.state === getParameter(callbackUrl, 'state');
}

/** Cancels the unfinished sign-in that a callback belongs to. */
export async function abandonAuthorization(callbackUrl: string): Promise<void> {
  if (await isAwaitedCallback(callbackUrl)) await removePkceTransaction();
}

/** Reads the code from the login page's callback. Throws if the callback doesn't belong to the pending sign-in. */
async function consumeAuthorizationCodeFromCallback(callbackUrl: string): Promise<AuthorizationCode> {
  const transaction = await getPkceTransaction();
  if (!transaction) throw new Error('Missing PKCE transaction.');
  if (isPkceTransactionExpired(transaction.createdAt)) {
    await removePkceTransaction();
    throw new Error('PKCE transaction expired.');
  }
  const code = getParameter(callbackUrl, 'code');
  const isAwaited = getParameter(callbackUrl, 'state') === transaction.state;
  const { codeVerifier, nonce } = transaction;
  if (isAwaited && code) return { code, codeVerifier, nonce };
  if (isAwaited) await removePkceTransaction();
  throw new Error('Invalid OAuth callback response.');
}

/** Signs the customer in after the login page has redirected to the app. */
export async function finalizeCustomerAccountAuthorization(
  callbackUrl: string,
): Promise<CustomerAccountSession> {
  const session = await exchangeAuthorizationCode(await consumeAuthorizationCodeFromCallback(callbackUrl));
  // The guest becomes a customer.
  startNewSession();
  await setCustomerAccountSessionState(session);
  await removePkceTransaction();
  // This session has replaced the previous one.
  await removePendingLogout();
  return session;
}
