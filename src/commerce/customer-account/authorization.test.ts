import { generateKeyPairSync, type JsonWebKey, sign } from 'node:crypto';
import { env } from '@framework/env/env';
import { secureStorage } from '@platform/storage/secureStorage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { authorizeCustomer, walkThroughLogin } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import {
  finalizeCustomerAccountAuthorization,
  isAwaitedCallback,
  startCustomerAccountAuthorization,
} from './authorization';
import { getCustomerAccountConfig } from './config';
import { discoveryService } from './discoveryService';
import { getCodeChallenge } from './pkce';
import {
  clearCustomerAccountSessionState,
  getValidCustomerAccountAccessToken,
  hydrateCustomerAccountSession,
} from './session';
import {
  getCustomerAccountSession,
  getPendingLogout,
  getPkceTransaction,
  removePendingLogout,
} from './storedSession';

const { oauthClientId, oauthRedirectUri } = env.dataSource.shopifyCustomerAccount.US;

const services = connectApp();
afterEach(async () => {
  jest.restoreAllMocks();
  await clearCustomerAccountSessionState();
  await removePendingLogout();
});

test('a sign-in succeeds though the identity service is briefly busy', async () => {
  const url = await startCustomerAccountAuthorization();
  const callback = await walkThroughLogin(services, url, 'june@corla.test');
  const headers = { 'retry-after': '1' };
  await services.intercept({
    service: 'identity',
    match: 'authorization_code',
    status: 429,
    headers,
    times: 1,
  });
  await finalizeCustomerAccountAuthorization(callback);
  expect(await getCustomerAccountSession()).toBeDefined();
});

test('a customer signs in on the login page, and only the secure storage contains the secrets', async () => {
  const consoleSpies = (['info', 'warn', 'error', 'log'] as const).map((name) =>
    jest.spyOn(console, name).mockImplementation(),
  );
  const url = await startCustomerAccountAuthorization('june+new@corla.test');
  const transaction = await getPkceTransaction();
  if (!transaction) throw new Error('There is no transaction.');
  expect(transaction).toEqual({
    codeVerifier: expect.stringMatching(/^[\w-]{86}$/),
    createdAt: expect.any(Number),
    nonce: expect.stringMatching(/^[A-Za-z\d]{32}$/),
    state: expect.stringMatching(/^\d{13}-[A-Za-z\d]{24}$/),
  });
  expect(url.split('?')[1]?.split('&')).toEqual([
    'scope=openid+email+customer-account-api%3Afull',
    `client_id=${oauthClientId}`,
    'response_type=code',
    `redirect_uri=${encodeURIComponent(oauthRedirectUri)}`,
    `state=${transaction.state}`,
    `nonce=${transaction.nonce}`,
    `code_challenge=${getCodeChallenge(transaction.codeVerifier)}`,
    'code_challenge_method=S256',
    'login_hint=june%2Bnew%40corla.test',
  ]);

  const callback = await walkThroughLogin(services, url, 'june@corla.test');
  const session = await finalizeCustomerAccountAuthorization(callback);
  expect(await getValidCustomerAccountAccessToken()).toBe(session.accessToken);
  expect(await getCustomerAccountSession()).toEqual(session);
  expect(await getPkceTransaction()).toBeUndefined();
  expect(await secureStorage('Customer-Account-Service').keys()).toEqual([
    'customer-account-session:shop-us.localhost',
  ]);

  const exposedText = JSON.stringify([
    localStorage,
    Object.values(localStorage),
    recordedCalls,
    consoleSpies.map(({ mock }) => mock.calls),
  ]);
  const { accessToken, idToken, refreshToken } = session;
  const code = new URL(callback).searchParams.get('code') ?? '';
  const secrets = [accessToken, idToken, refreshToken, code, transaction.codeVerifier];
  expect(secrets.filter((secret) => !secret || exposedText.includes(secret))).toEqual([]);
});

test('a customer can sign in on a device that cannot store anything', async () => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.spyOn(IDBObjectStore.prototype, 'put').mockImplementation(() => {
    throw new DOMException('The device is full.', 'QuotaExceededError');
  });
  const { accessToken } = await authorizeCustomer(services, 'june@corla.test');
  expect(await hydrateCustomerAccountSession()).toMatchObject({ accessToken });
  await clearCustomerAccountSessionState();
  expect(await hydrateCustomerAccountSession()).toBeUndefined();
});

test('the code challenge matches the example in the standard', () => {
  expect(getCodeChallenge('dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk')).toBe(
    'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM',
  );
});

const createCallbackUrl = (parameters: Record<string, string>) =>
  `${oauthRedirectUri}?${new URLSearchParams(parameters)}`;

const getPendingState = async () => (await getPkceTransaction())?.state ?? '';

test.each<[string, (state: string) => Record<string, string>]>([
  ['without a code', (state) => ({ code: '', state })],
  ['with an error', (state) => ({ error: 'access_denied', state })],
])('a callback %s ends the sign-in', async (_case, getParameters) => {
  await startCustomerAccountAuthorization();
  const state = await getPendingState();
  const finish = (parameters: Record<string, string>) =>
    finalizeCustomerAccountAuthorization(createCallbackUrl(parameters));
  await expect(finish(getParameters(state))).rejects.toThrow('Invalid OAuth callback response.');
  await expect(finish({ code: 'code', state })).rejects.toThrow('Missing PKCE transaction.');
});

test('a callback without a pending sign-in changes nothing', async () => {
  const url = await startCustomerAccountAuthorization();
  const unknownCallback = createCallbackUrl({ code: 'x', state: 'x' });
  expect(await isAwaitedCallback(unknownCallback)).toBe(false);
  await expect(finalizeCustomerAccountAuthorization(unknownCallback)).rejects.toThrow(
    'Invalid OAuth callback',
  );
  const callback = await walkThroughLogin(services, url, 'june@corla.test');
  expect(await isAwaitedCallback(callback)).toBe(true);
  await finalizeCustomerAccountAuthorization(callback);
  expect(await isAwaitedCallback(callback)).toBe(false);
});

test('a new sign-in cancels the previous one, even while that is being finished', async () => {
  const url = await startCustomerAccountAuthorization();
  const callback = await walkThroughLogin(services, url, 'june@corla.test');
  const release = await services.hold({ service: 'identity', match: 'authorization_code', times: 1 });
  const outcome = expect(finalizeCustomerAccountAuthorization(callback)).rejects.toThrow('given up');
  await waitFor(async () =>
    expect((await services.getReceivedRequests()).map(({ body }) => body)).toContainEqual(
      expect.stringContaining('authorization_code'),
    ),
  );
  await startCustomerAccountAuthorization();
  await release();
  await outcome;
  expect(await getCustomerAccountSession()).toBeUndefined();
  expect(await getPendingLogout()).toBeDefined();
});

const countCookieClears = () => recordedCalls.filter(({ call }) => call === 'clearData').length;

test('the login form is shown again after another person’s sign-in has failed at its last step', async () => {
  const url = await startCustomerAccountAuthorization();
  const callback = await walkThroughLogin(services, url, 'june@corla.test');
  await services.intercept({ service: 'identity', match: 'authorization_code', status: 503 });
  await expect(finalizeCustomerAccountAuthorization(callback)).rejects.toThrow();
  const previous = countCookieClears();
  const next = await startCustomerAccountAuthorization();
  expect(countCookieClears()).toBe(previous + 1);
  expect(next).not.toContain('prompt=');
});

test('a login that is slow to open does not end the one opened after it', async () => {
  discoveryService.clearCache();
  await services.intercept({ service: 'identity', match: 'openid-configuration', delayMs: 300, times: 1 });
  const previous = startCustomerAccountAuthorization();
  // The delay only applies to the previous sign-in's request.
  await waitFor(async () =>
    expect(JSON.stringify(await services.getReceivedRequests())).toContain('openid-configuration'),
  );
  const url = await startCustomerAccountAuthorization();
  const clears = countCookieClears();
  await previous;
  // The shopper may be in the middle of the new sign-in's pages.
  expect(countCookieClears()).toBe(clears);
  await finalizeCustomerAccountAuthorization(await walkThroughLogin(services, url, 'june@corla.test'));
  expect(await getCustomerAccountSession()).toBeDefined();
});

test('a sign-in has to be finished within ten minutes', async () => {
  await startCustomerAccountAuthorization();
  const { createdAt = 0, state = '' } = (await getPkceTransaction()) ?? {};
  const finish = () => finalizeCustomerAccountAuthorization(createCallbackUrl({ code: 'wrong', state }));
  const now = jest.spyOn(Date, 'now').mockReturnValue(createdAt + 600_000);
  await expect(finish()).rejects.toThrow('Token exchange failed: 400');
  now.mockReturnValue(createdAt + 600_001);
  await expect(finish()).rejects.toThrow('PKCE transaction expired.');
  await expect(finish()).rejects.toThrow('Missing PKCE transaction.');
});

describe('an ID token', () => {
  const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const key: JsonWebKey = { ...publicKey.export({ format: 'jwk' }), kid: 'key' };
  const otherKeys = generateKeyPairSync('rsa', { modulusLength: 2048 });
  const encode = (part: object) => Buffer.from(JSON.stringify(part)).toString('base64url');

  type Changes = {
    header?: object;
    payload?: object;
    signer?: typeof privateKey;
    keys?: object[];
    /** Seconds by which the service's clock is ahead of the device's. */
    ahead?: number;
  };

  /** Finishes a sign-in with a changed ID token. */
  async function signInWithToken({ header, payload, signer = privateKey, keys = [key], ahead = 0 }: Changes) {
    const { shopDomain } = await getCustomerAccountConfig();
    await startCustomerAccountAuthorization();
    const { nonce, state = '' } = (await getPkceTransaction()) ?? {};
    const now = Math.floor(Date.now() / 1000);
    const claims = {
      iss: (await discoveryService.getOpenIdConfig(shopDomain)).issuer,
      aud: oauthClientId,
      exp: now,
      iat: now,
      nonce,
    };
    const signed = `${encode({ alg: 'RS256', kid: 'key', ...header })}.${encode({ ...claims, ...payload })}`;
    const id_token = `${signed}.${sign('RSA-SHA256', Buffer.from(signed), signer).toString('base64url')}`;
    const response = { access_token: 'access', expires_in: 3600, id_token, refresh_token: 'refresh' };
    const headers = { date: new Date(Date.now() + ahead * 1000).toUTCString() };
    await services.intercept({ service: 'identity', match: '/token', status: 200, body: response, headers });
    await services.intercept({ service: 'identity', match: '/jwks', status: 200, body: { keys } });
    return finalizeCustomerAccountAuthorization(createCallbackUrl({ code: 'code', state }));
  }

  const secondsFromNow = (offset: number) => Math.floor(Date.now() / 1000) + offset;

  test.each<[string, () => Changes]>([
    ['for several apps', () => ({ payload: { aud: ['other', oauthClientId] } })],
    ['that ran out within the minute', () => ({ payload: { exp: secondsFromNow(-50) } })],
    ['from a clock that is a little ahead', () => ({ payload: { iat: secondsFromNow(50) } })],
    [
      'for a device that is ten minutes slow',
      () => ({ ahead: 600, payload: { exp: secondsFromNow(600), iat: secondsFromNow(600) } }),
    ],
    [
      'for a device that is two hours fast',
      () => ({ ahead: -7200, payload: { exp: secondsFromNow(-3600), iat: secondsFromNow(-7200) } }),
    ],
    ['whose key is listed twice', () => ({ keys: [key, { ...key, n: 'AQAB' }] })],
  ])('%s is accepted', async (_case, getChanges) => {
    await expect(signInWithToken(getChanges())).resolves.toMatchObject({ accessToken: 'access' });
  });

  test.each<[string, () => Changes]>([
    ['Invalid id_token issuer.', () => ({ payload: { iss: 'https://other.test' }, header: { alg: 'none' } })],
    ['Invalid id_token audience.', () => ({ payload: { aud: 'other' } })],
    ['Invalid id_token audience.', () => ({ payload: { aud: undefined } })],
    ['id_token expired.', () => ({ payload: { exp: secondsFromNow(-70) } })],
    ['Invalid id_token issued-at claim.', () => ({ payload: { iat: secondsFromNow(70) } })],
    ['Invalid id_token nonce.', () => ({ payload: { nonce: 'other' } })],
    ['Invalid id_token payload.', () => ({ payload: { nonce: null } })],
    ['Unsupported id_token algorithm.', () => ({ header: { alg: 'HS256' } })],
    ['Missing id_token key id.', () => ({ header: { kid: '' } })],
    ['No matching JWKS key found for id_token.', () => ({ keys: [] })],
    ['Invalid JWKS response.', () => ({ keys: [key, { kid: 7 }] })],
    ['Unsupported JWKS key type for id_token verification: EC', () => ({ keys: [{ ...key, kty: 'EC' }] })],
    ['Invalid id_token signature.', () => ({ signer: otherKeys.privateKey })],
  ])('is refused: %s', async (message, getChanges) => {
    await expect(signInWithToken(getChanges())).rejects.toThrow(message);
    expect(await getCustomerAccountSession()).toBeUndefined();
    // The same callback can be tried again.
    expect(await getPkceTransaction()).toBeDefined();
  });
});

test("a token response without the session's data is refused", async () => {
  await services.intercept({
    service: 'identity',
    match: '/token',
    status: 200,
    body: { access_token: 'access' },
  });
  await expect(authorizeCustomer(services, 'june@corla.test')).rejects.toThrow(
    'Invalid token exchange response.',
  );
});
