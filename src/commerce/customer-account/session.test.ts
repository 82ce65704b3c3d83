import { findOrAddCustomer } from '@services/seed/customers';
import { authorizeCustomer, walkThroughLogin } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { SessionOverError, startNewSession } from '@/core/session/session';
import { injectSignOut } from '@/core/session/signOut';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { setStorageValue } from '@/core/storage/storage';
import { finalizeCustomerAccountAuthorization, startCustomerAccountAuthorization } from './authorization';
import * as constants from './constants';
import { endPreviousSessions } from './endPreviousSessions';
import {
  clearCustomerAccountSessionState,
  getCustomerSubject,
  getValidCustomerAccountAccessToken,
  hydrateCustomerAccountSession,
  setCustomerAccountSessionState,
} from './session';
import {
  type CustomerAccountSession,
  getCustomerAccountSession,
  getPkceTransaction,
  setCustomerAccountSession,
} from './storedSession';

const { id } = findOrAddCustomer('june@corla.test');

const services = connectApp();
afterEach(async () => {
  jest.restoreAllMocks();
  await clearCustomerAccountSessionState();
});

/** Simulates a restart of the app: only the data on the device is left. */
const restart = startNewSession;

const countRequests = async (text: string) =>
  (await services.getReceivedRequests()).filter(({ url, body }) => (url + body).includes(text)).length;
const countRenewals = () => countRequests('grant_type=refresh_token');

/** Signs a customer in, with a token that is valid for the given time. */
async function signInFor(milliseconds: number, email = 'june@corla.test'): Promise<CustomerAccountSession> {
  const session = await authorizeCustomer(services, email);
  const now = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(now);
  const shortened = { ...session, expiresAt: now + milliseconds };
  await setCustomerAccountSessionState(shortened);
  return shortened;
}

/** Signs the customer out, as the app does. */
function signOut(): Promise<unknown> {
  void clearCustomerAccountSessionState();
  return endPreviousSessions();
}

test('ten callers share one renewal, and the customer stays the same', async () => {
  const { accessToken } = await signInFor(0);
  const subject = await getCustomerSubject();
  const tokens = await Promise.all(Array.from({ length: 10 }, getValidCustomerAccountAccessToken));
  const [token] = tokens;
  expect(new Set(tokens)).toEqual(new Set([expect.any(String)]));
  expect(token).not.toBe(accessToken);
  expect(await countRenewals()).toBe(1);
  expect([await getCustomerSubject(), subject]).toEqual([id, id]);

  restart();
  expect(await hydrateCustomerAccountSession()).toMatchObject({ accessToken: token });
});

test('a token that is valid for more than five minutes is not renewed', async () => {
  const { accessToken } = await signInFor(300_001);
  expect(await getValidCustomerAccountAccessToken()).toBe(accessToken);
  expect(await countRenewals()).toBe(0);
});

test('an expiring token is used until it expires if the renewal is slow', async () => {
  const { accessToken } = await signInFor(300_000);
  const release = await services.hold({ service: 'identity', match: 'refresh_token', times: 1 });
  const start = performance.now();
  expect(await getValidCustomerAccountAccessToken()).toBe(accessToken);
  expect(performance.now() - start).toBeLessThan(3000);
  await release();
  await waitFor(async () => expect(await getValidCustomerAccountAccessToken()).not.toBe(accessToken));
  expect(await countRenewals()).toBe(1);
});

test('a token is renewed after the device clock was set back, even if it seems valid', async () => {
  const now = Date.now();
  const clock = jest.spyOn(Date, 'now').mockReturnValue(now + 7_200_000);
  const { accessToken } = await authorizeCustomer(services, 'june@corla.test');
  expect(await getValidCustomerAccountAccessToken()).toBe(accessToken);
  clock.mockReturnValue(now);
  const renewed = await getValidCustomerAccountAccessToken();
  expect(renewed).not.toBe(accessToken);
  expect(await getValidCustomerAccountAccessToken()).toBe(renewed);
});

test('values that are missing in the response to a renewal stay as they were', async () => {
  const session = await signInFor(0);
  const body = { access_token: 'renewed', expires_in: 3600 };
  await services.intercept({ service: 'identity', match: '/token', status: 200, body });
  expect(await getValidCustomerAccountAccessToken()).toBe('renewed');
  expect(await getCustomerAccountSession()).toEqual({
    ...session,
    accessToken: 'renewed',
    expiresAt: Date.now() + 3_600_000,
    issuedAt: Date.now(),
  });
});

test('a temporary failure of a renewal reaches every caller, but does not end the session', async () => {
  const session = await signInFor(0);
  await services.intercept({ service: 'identity', match: '/token', times: 1, status: 400 });
  const [first, second] = await Promise.allSettled([
    getValidCustomerAccountAccessToken(),
    getValidCustomerAccountAccessToken(),
  ]);
  expect(first).toMatchObject({
    reason: {
      name: 'CustomerAccountError',
      code: 'TOKEN_REFRESH_FAILED',
      message: 'Failed to refresh customer account session.',
      cause: { message: 'Token exchange failed: 400' },
    },
  });
  expect(second).toEqual(first);
  expect(await getCustomerAccountSession()).toEqual(session);
  const failedAt = performance.now();
  expect(await getValidCustomerAccountAccessToken()).toEqual(expect.any(String));
  // However many requests need a token, at most one renewal is sent every two seconds.
  expect(performance.now() - failedAt).toBeGreaterThan(1900);
});

test('the error of a renewal without a response does not contain the request', async () => {
  const { refreshToken } = await signInFor(0);
  await services.intercept({ service: 'identity', match: '/token', dropsRequest: true });
  const failure = await getValidCustomerAccountAccessToken().catch((error: Error) => error);
  expect(failure).toMatchObject({ code: 'TOKEN_REFRESH_FAILED', cause: { config: { method: 'POST' } } });
  const { cause } = failure instanceof Error ? failure : {};
  expect(JSON.stringify(cause)).not.toContain(refreshToken);
});

test('callers do not wait long for a renewal, but its late response is used', async () => {
  const session = await signInFor(0);
  const timeout = jest.replaceProperty(constants, 'IDENTITY_TIMEOUT_MS', 300);
  const release = await services.hold({ service: 'identity', match: 'refresh_token', times: 1 });
  await expect(getValidCustomerAccountAccessToken()).rejects.toThrow('Failed to refresh');
  expect(await getCustomerAccountSession()).toEqual(session);
  timeout.restore();
  await release();
  await waitFor(async () =>
    expect((await getCustomerAccountSession())?.accessToken).not.toBe(session.accessToken),
  );
  const token = await getValidCustomerAccountAccessToken();
  expect(token).not.toBe(session.accessToken);
  expect(await countRenewals()).toBe(1);
});

test('the session continues after a renewal whose response can’t be verified, since the old token is used up', async () => {
  const { refreshToken } = await signInFor(0);
  await services.intercept({ service: 'identity', match: '/jwks', status: 500, times: 1 });
  await expect(getValidCustomerAccountAccessToken()).rejects.toThrow('Failed to refresh');
  expect((await getCustomerAccountSession())?.refreshToken).not.toBe(refreshToken);
  restart();
  expect(await getValidCustomerAccountAccessToken()).toEqual(expect.any(String));
});

test('an app that was closed during a renewal is still signed in at the next start', async () => {
  await signInFor(0);
  await services.intercept({ service: 'identity', match: 'refresh_token', dropsResponse: true, times: 1 });
  await expect(getValidCustomerAccountAccessToken()).rejects.toThrow('Failed to refresh');
  restart();
  expect(await getValidCustomerAccountAccessToken()).toEqual(expect.any(String));
});

test('tokens that another browser tab has renewed are used, and a refusal of older ones causes no sign-out', async () => {
  const signOut = jest.fn(async () => {});
  injectSignOut(signOut);
  const session = await signInFor(0);
  await setCustomerAccountSession({ ...session, accessToken: 'renewed', expiresAt: Date.now() + 3_600_000 });
  expect(await getValidCustomerAccountAccessToken()).toBe('renewed');
  expect(await countRenewals()).toBe(0);

  await setCustomerAccountSessionState({ ...session, refreshToken: 'spent' });
  await services.intercept({ service: 'identity', match: 'refresh_token', delayMs: 300, times: 1 });
  const refused = expect(getValidCustomerAccountAccessToken()).rejects.toThrow('Failed to refresh');
  await waitFor(async () => expect(await countRenewals()).toBe(1));
  await setCustomerAccountSession(session);
  await refused;
  expect(signOut).not.toHaveBeenCalled();
  expect(await getValidCustomerAccountAccessToken()).toEqual(expect.any(String));
});

test('only a refusal by the service signs a customer out', async () => {
  const signOut = jest.fn(async () => {});
  injectSignOut(signOut);
  const session = await signInFor(0);
  const respond = (status: number, body: object) =>
    services.intercept({
      service: 'identity',
      match: 'refresh_token',
      times: 1,
      status,
      body,
      headers: { 'retry-after': '60' },
    });
  for (const status of [400, 429, 500]) {
    await respond(status, { error: 'temporarily_unavailable' });
    await expect(getValidCustomerAccountAccessToken()).rejects.toThrow('Failed to refresh');
  }
  expect(signOut).not.toHaveBeenCalled();
  await setCustomerAccountSessionState({ ...session, refreshToken: 'spent' });
  await expect(getValidCustomerAccountAccessToken()).rejects.toThrow('Failed to refresh');
  expect(signOut).toHaveBeenCalledTimes(1);
});

test('signing out also ends the session at the identity service', async () => {
  const { idToken } = await signInFor(3_600_000);
  await startCustomerAccountAuthorization();
  await signOut();
  expect(await countRequests(`/authentication/logout?id_token_hint=${idToken}`)).toBe(1);
  expect(await getValidCustomerAccountAccessToken()).toBeUndefined();
  expect(await getCustomerAccountSession()).toBeUndefined();
  expect(await getPkceTransaction()).toBeUndefined();
});

test.each([{ status: 500 }, { status: 429 }, { dropsRequest: true }])(
  'the next customer has to log in, even if the identity service responds to the sign-out with %j',
  async (response) => {
    jest.spyOn(console, 'error').mockImplementation();
    const cookies = new Map<string, string>();
    const signIn = async (email: string) => {
      const url = await startCustomerAccountAuthorization();
      await finalizeCustomerAccountAuthorization(await walkThroughLogin(services, url, email, cookies));
      return getCustomerSubject();
    };
    expect(await signIn('june@corla.test')).toBe(id);
    await services.intercept({ service: 'identity', match: 'id_token_hint', ...response });
    await expect(signOut()).rejects.toThrow();
    expect(await signIn('theo@corla.test')).toBe(findOrAddCustomer('theo@corla.test').id);

    // The new session has replaced the previous one, and must not be ended instead.
    await services.reset();
    await startCustomerAccountAuthorization();
    expect(await countRequests('id_token_hint')).toBe(0);
  },
);

test('signing out ends the sessions of all regions', async () => {
  const switchRegion = async (region: string) => {
    await setStorageValue(AsyncStorageKeys.Region, region);
    restart();
  };
  const worldwide = await authorizeCustomer(services, 'june@corla.test');
  await switchRegion('JP');
  const japanese = await authorizeCustomer(services, 'june@corla.test');
  await signOut();
  await switchRegion('US');
  expect(await getValidCustomerAccountAccessToken()).toBeUndefined();
  expect(await countRequests(`id_token_hint=${worldwide.idToken}`)).toBe(1);
  expect(await countRequests(`id_token_hint=${japanese.idToken}`)).toBe(1);
});

test('signing out as a guest sends no requests', async () => {
  await startCustomerAccountAuthorization();
  const before = (await services.getReceivedRequests()).length;
  await signOut();
  expect((await services.getReceivedRequests()).length).toBe(before);
  expect(await getPkceTransaction()).toBeUndefined();
});

test('a customer is signed out even if the identity service never responds', async () => {
  await signInFor(3_600_000);
  await services.intercept({ service: 'identity', match: '/logout', hang: true });
  jest.useFakeTimers({ doNotFake: ['Date', 'nextTick', 'setImmediate', 'queueMicrotask'] });
  try {
    const signedOut = expect(signOut()).rejects.toThrow('Logout timeout.');
    await waitFor(() => expect(jest.getTimerCount()).toBeGreaterThan(0));
    jest.advanceTimersByTime(15_000);
    await signedOut;
  } finally {
    jest.useRealTimers();
  }
  expect(await getCustomerAccountSession()).toBeUndefined();

  // The login page would still let the last customer in, so that session is ended before the next sign-in.
  await services.reset();
  restart();
  await startCustomerAccountAuthorization();
  expect(await countRequests('/authentication/logout')).toBe(1);
  await startCustomerAccountAuthorization();
  expect(await countRequests('/authentication/logout')).toBe(1);
});

test('a renewal that finishes after its customer has signed out does not affect the next one', async () => {
  await signInFor(0);
  await services.intercept({ service: 'identity', match: 'refresh_token', delayMs: 400, times: 1 });
  const renewal = expect(getValidCustomerAccountAccessToken()).rejects.toThrow(SessionOverError);
  await waitFor(async () => expect(await countRenewals()).toBe(1));
  await signOut();
  const next = await authorizeCustomer(services, 'theo@corla.test');
  await renewal;
  expect(await getCustomerAccountSession()).toEqual(next);
  expect(await getValidCustomerAccountAccessToken()).toBe(next.accessToken);
});
