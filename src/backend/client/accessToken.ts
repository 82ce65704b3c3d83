import { customerAccountDataSourcePromise } from '@/commerce/customer-account/dataSource';
import { logError } from '@/core/logging/console';
import { fetchQuery } from '@/state/query/fetchQuery';
import { watchSignOut } from '@/state/session/signOut/signOuts';
import { isTokenExpired, isVoskRefreshTokenExpired } from './expiry';
import { getCustomerId, getVoskAccessToken, setVoskAccessToken, type VoskAccessToken } from './secureItems';
import { signOut } from './signOut';
import { areCredentialsInvalid, requestRenewal, requestToken, type UsableToken } from './tokenRequests';

/** Makes the back-end know a customer who has signed in at the shop. It signs out whom it refuses. */
export async function createVoskAccessToken(
  oauthAccessToken: string,
  shopifyCustomerId: string,
): Promise<UsableToken | undefined> {
  const assertSignedIn = watchSignOut();
  let token: UsableToken | undefined;
  try {
    token = await requestToken(shopifyCustomerId, oauthAccessToken);
  } catch (error) {
    assertSignedIn();
    if (!areCredentialsInvalid(error)) throw error;
    await signOut();
    return undefined;
  }
  if (!token) throw new Error('Error creating token.');
  await setVoskAccessToken(token, assertSignedIn);
  return token;
}

/** A refused renewal is no reason to sign in again, as long as the shop still knows the customer. */
async function renew(shopifyCustomerId: string, refreshToken: string): Promise<UsableToken | undefined> {
  const assertSignedIn = watchSignOut();
  try {
    return await requestRenewal(shopifyCustomerId, refreshToken);
  } catch (error) {
    logError(error);
    if (!areCredentialsInvalid(error)) return undefined;
  }
  assertSignedIn();
  const account = await customerAccountDataSourcePromise();
  const oauthAccessToken = await account.getOAuthAccessToken();
  assertSignedIn();
  return requestToken(shopifyCustomerId, oauthAccessToken);
}

/** Whoever comes with the same pair shares one renewal, and what it gave while that is worth anything. */
const fetchVoskAccessTokenRefresh = ({
  accessToken,
  refreshToken,
  shopifyCustomerId,
}: VoskAccessToken & { shopifyCustomerId: string }): Promise<UsableToken | null | undefined> =>
  fetchQuery<UsableToken>(
    ['vosk', 'access-token-refresh', shopifyCustomerId, refreshToken],
    () => renew(shopifyCustomerId, refreshToken),
    {
      allowUnauthenticated: true,
      hideLog: true,
      refetch: 'always',
      // The back-end may let a pair keep its refresh token: then the entry holds the very pair to be renewed.
      staleTime: ({ state: { data } }) =>
        data && data.accessToken !== accessToken && !isTokenExpired(data) ? 'static' : 0,
    },
  );

/** Renews the stored pair. A customer for whom that fails is signed out, if they are still who asked for it. */
export async function refreshVoskAccessToken(assertSignedIn = watchSignOut()): Promise<UsableToken> {
  try {
    const customerId = await getCustomerId();
    const pair = await getVoskAccessToken();
    assertSignedIn();
    if (!customerId) throw new Error('Invalid customer ID.');
    if (!pair) throw new Error('Invalid refresh token.');
    if (isVoskRefreshTokenExpired(pair.refreshExpiresAt)) throw new Error('Refresh token is expired.');
    const token = await fetchVoskAccessTokenRefresh({ ...pair, shopifyCustomerId: customerId });
    if (!token) throw new Error('Error refreshing token.');
    await setVoskAccessToken(token, assertSignedIn);
    return token;
  } catch (error) {
    // Whoever is signed in by now has nothing to do with it.
    assertSignedIn();
    await signOut();
    throw error;
  }
}

/** For a request whose token was refused: another one may have renewed it since. */
export async function replaceVoskAccessToken(
  refused: string,
  assertSignedIn: () => void,
): Promise<UsableToken> {
  const pair = await getVoskAccessToken();
  const isReplaced = pair && pair.accessToken !== refused && !isTokenExpired(pair);
  return isReplaced ? pair : refreshVoskAccessToken(assertSignedIn);
}
