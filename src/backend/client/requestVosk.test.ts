import { inspect } from 'node:util';
import { env } from '@framework/env/env';
import { secureStorage } from '@platform/storage/secureStorage';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { findOrAddCustomer } from '@services/seed/customers';
import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { setCustomerAccountSessionState } from '@/commerce/customer-account/session';
import { getCustomerAccountSession } from '@/commerce/customer-account/storedSession';
import { ONE_DAY_IN_MS } from '@/core/constants';
import { startCrashReporting } from '@/core/logging/startCrashReporting';
import { logout } from '@/customer/signOut/logout';
import { injectStore } from '@/shell/launch/injectStore';
import { store } from '@/state/store';
import { mergeRequestMutation } from '../loyalty/customer/customer.documents';
import { momentQuery } from '../loyalty/queries/moments.documents';
import { createVoskAccessToken, refreshVoskAccessToken } from './accessToken';
import { requestVosk } from './requestVosk';
import { readVoskTokens, setCustomerId, storeVoskTokens } from './secureItems';
import { requestRenewal } from './tokenRequests';

const EMAIL = 'june@corla.test';
const { id: customerId } = findOrAddCustomer(EMAIL);
const query = 'query currentCustomer { currentCustomer { email } }';
const june = { currentCustomer: { email: EMAIL } };

const services = connectApp();
beforeAll(() => {
  startCrashReporting();
  injectStore();
});

const sendQuery = (variables?: object) => requestVosk(query, variables);

async function signIn(tokenMinutes: number) {
  await services.setValue('tokenMinutes', tokenMinutes);
  const { accessToken } = await authorizeCustomer(services, EMAIL);
  await setCustomerId(customerId);
  await createVoskAccessToken(accessToken, customerId);
  await services.setValue('tokenMinutes', 60);
}

/** Returns the requests for an operation that the back-end has received, oldest first. */
const getRequests = async (operation: string) =>
  (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes(`"operationName":"${operation}"`),
  );

const getSecretKeys = () => secureStorage('Ecommerce-Service').keys();

const consoleError = jest.spyOn(console, 'error');
beforeEach(async () => {
  consoleError.mockReset().mockImplementation();
  recordedCalls.length = 0;
  await signIn(60);
});

test("a request has the customer's token, the location and the app's version", async () => {
  jest.spyOn(navigator.permissions, 'query').mockResolvedValueOnce({ state: 'granted' } as PermissionStatus);
  localStorage.setItem('corla/latitude', '40.72');
  localStorage.setItem('corla/longitude', '-74.01');
  expect(await sendQuery()).toEqual(june);
  const [{ headers, body } = { headers: {}, body: '{}' }] = await getRequests('currentCustomer');
  expect(headers).toMatchObject({
    'accept-language': 'en',
    'access-token': (await readVoskTokens())?.accessToken,
    'build-version': expect.stringMatching(/^\d/),
    'corla-api-key': expect.any(String),
    'corla-shop-domain': expect.stringContaining('shop-us'),
    'device-id': expect.any(String),
    latitude: '40.72',
    longitude: '-74.01',
  });
  expect(JSON.parse(body).variables).toEqual({});
  const [creation] = await getRequests('accessTokenCreateV2');
  expect(creation?.headers).not.toHaveProperty('access-token');
});

test('a request with an unknown document, or a misspelled or missing variable, does not compile, and fails', async () => {
  const birthday = { input: { birthdate: '1990-04-01' } };
  const requests = [
    // @ts-expect-error
    requestVosk(mergeRequestMutation, birthday),
    // @ts-expect-error
    requestVosk(momentQuery, { momentId: '1' }),
    // @ts-expect-error
    requestVosk(momentQuery),
  ];
  const outcomes = await Promise.allSettled(requests);
  expect(outcomes.map(({ status }) => status)).toEqual(['rejected', 'rejected', 'rejected']);
});

test('tokens that have expired are renewed once for ten callers', async () => {
  await signIn(0);
  const old = await readVoskTokens();
  expect(await Promise.all(Array.from({ length: 10 }, () => sendQuery()))).toEqual(Array(10).fill(june));
  expect(await getRequests('accessTokenRefresh')).toHaveLength(1);
  const renewed = (await readVoskTokens())?.accessToken;
  expect(renewed).not.toBe(old?.accessToken);
  const tokens = (await getRequests('currentCustomer')).map(({ headers }) => headers['access-token']);
  expect(tokens).toEqual(Array(10).fill(renewed));
});

const { now } = Date;

test.each([-40, -1, 1, 40])(
  'a device clock that is off by %d days causes at most one token renewal, and no sign-out',
  async (days) => {
    const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + days * ONE_DAY_IN_MS);
    expect(await sendQuery()).toEqual(june);
    const tokens = await readVoskTokens();
    expect(await sendQuery()).toEqual(june);
    expect(await readVoskTokens()).toEqual(tokens);
    clock.mockRestore();
  },
);

test('a refused token is renewed and the request retried, but only once', async () => {
  const refusal = { service: 'vosk', match: 'currentCustomer', status: 401, body: { errors: [] } };
  await services.intercept({ ...refusal, times: 1 });
  // When this refusal arrives, the other request has already renewed the tokens.
  await services.intercept({ ...refusal, times: 1, delayMs: 300 });
  expect(await Promise.all([sendQuery(), sendQuery()])).toEqual([june, june]);
  expect(await getRequests('accessTokenRefresh')).toHaveLength(1);

  await services.intercept({ ...refusal, times: 2 });
  await expect(sendQuery()).rejects.toMatchObject({ response: { status: 401 } });
  expect(await getRequests('accessTokenRefresh')).toHaveLength(2);
  expect(await readVoskTokens()).toBeDefined();

  // While new tokens are refused as well, the requests of a page share a renewal.
  await services.intercept(refusal);
  const outcomes = await Promise.allSettled(Array.from({ length: 10 }, () => sendQuery()));
  expect(new Set(outcomes.map(({ status }) => status))).toEqual(new Set(['rejected']));
  expect((await getRequests('accessTokenRefresh')).length).toBeLessThan(5);
});

test('requests use new tokens before they are stored', async () => {
  const tokens = await readVoskTokens();
  const storing = storeVoskTokens({ ...tokens, accessToken: 'new' });
  expect(await Promise.race([storing, readVoskTokens()])).toEqual({ ...tokens, accessToken: 'new' });
  await storing;
  expect(await readVoskTokens()).toEqual({ ...tokens, accessToken: 'new' });
});

test('each renewal returns a new token, even if the refresh token stays the same', async () => {
  const tokens = await readVoskTokens();
  for (const accessToken of ['second', 'third']) {
    const body = { data: { accessTokenRefresh: { accessToken: { ...tokens, accessToken } } } };
    await services.intercept({ service: 'vosk', match: 'accessTokenRefresh', times: 1, status: 200, body });
    await refreshVoskAccessToken({ force: true });
    expect(await readVoskTokens()).toEqual({ ...tokens, accessToken });
  }
});

test('tokens that the back-end no longer accepts are created again from the session at the shop', async () => {
  const tokens = await readVoskTokens();
  await storeVoskTokens({ ...tokens, accessToken: 'forgotten', refreshToken: 'forgotten too' });
  expect(await sendQuery()).toEqual(june);
  expect(await getRequests('accessTokenCreateV2')).toHaveLength(2);
  expect((await readVoskTokens())?.refreshToken).not.toBe('forgotten too');
});

test.each<[string, () => Promise<unknown>]>([
  ['no tokens are stored', () => storeVoskTokens({})],
  ['one of the tokens is missing', () => storeVoskTokens({ accessToken: 'a' })],
  ['the customer id is missing', () => setCustomerId('')],
  [
    "the shop's own token has expired, too",
    async () => {
      await storeVoskTokens({});
      const session = await getCustomerAccountSession();
      if (session) await setCustomerAccountSessionState({ ...session, accessToken: 'ended' });
    },
  ],
  [
    'the refresh token is about to expire',
    async () => storeVoskTokens({ ...(await readVoskTokens()), refreshExpiresAt: new Date().toISOString() }),
  ],
])('tokens are created from the session at the shop when %s', async (_case, arrange) => {
  await arrange();
  await refreshVoskAccessToken();
  expect(await sendQuery()).toEqual(june);
});

test.each([
  ['accessTokenRefresh', { status: 503 }, () => signIn(0)],
  ['accessTokenRefresh', { status: 429, headers: { 'retry-after': '60' } }, () => signIn(0)],
  ['accessTokenRefresh', { dropsRequest: true }, () => signIn(0)],
  ['accessTokenRefresh', { status: 200, body: { data: { accessTokenRefresh: null } } }, () => signIn(0)],
  ['accessTokenCreateV2', { status: 503 }, () => storeVoskTokens({})],
])(
  'a temporary failure of %s fails the request, but keeps the session: %j',
  async (match, response, expireTokens) => {
    await expireTokens();
    await services.intercept({ service: 'vosk', match, times: 1, ...response });
    await expect(sendQuery()).rejects.toThrow();
    expect(await sendQuery()).toEqual(june);
  },
);

describe('a refused customer is signed out', () => {
  afterEach(async () => {
    expect(await getSecretKeys()).toEqual([]);
    expect(store.getState().auth.status).toBe('unauthenticated');
  });

  test("when the shop's session belongs to another customer", async () => {
    const { accessToken } = await authorizeCustomer(services, 'theo@corla.test');
    expect(await createVoskAccessToken(accessToken, customerId)).toBeUndefined();
  });
});

describe('requests that are pending at a sign-out end without a result', () => {
  test.each<[string, () => Promise<unknown>]>([
    ['currentCustomer', () => sendQuery()],
    ['accessTokenRefresh', () => refreshVoskAccessToken()],
    ['accessTokenCreateV2', () => signIn(60)],
  ])('%s', async (operation, start) => {
    await services.reset();
    await services.intercept({ service: 'vosk', match: operation, delayMs: 500 });
    const outcome = start().catch(String);
    await waitFor(async () => expect(await getRequests(operation)).toHaveLength(1));
    await logout();
    // The end of the last customer's requests must not sign the next one out.
    await setCustomerId('the next customer');
    expect(await outcome).toBe('SessionOver: The customer has signed out.');
    expect(await getSecretKeys()).toEqual(['customer-id-ecommerce']);
  });
});

describe('a partial response', () => {
  const response = {
    data: { currentCustomer: { email: EMAIL, tier: null } },
    errors: [{ message: 'No tier', code: 'INTERNAL' }],
  };
  beforeEach(() =>
    services.intercept({ service: 'vosk', match: 'currentCustomer', status: 200, body: response }),
  );

  test('is returned, and is reported without the customer’s data', async () => {
    const variables = { token: 'proof-of-the-app', secondaryEmail: EMAIL, first: 1 };
    expect(await sendQuery(variables)).toEqual(response.data);
    await new Promise(setImmediate);
    const reports = recordedCalls.filter(({ call }) => call === 'captureError');
    expect(reports).toMatchObject([
      { args: [{ tags: { name: 'graphql' }, contexts: { data: { variables: { first: 1 }, query } } }] },
    ]);
    const logs = inspect([recordedCalls, consoleError.mock.calls], { depth: null });
    expect(logs).toContain('GraphQL Error');
    const { accessToken = '', refreshToken = '' } = (await readVoskTokens()) ?? {};
    const privateTexts = [
      accessToken,
      refreshToken,
      'proof-of-the-app',
      EMAIL,
      env.dataSource.vosk.US.headers['Corla-Api-Key'],
    ];
    expect(privateTexts.filter((text) => logs.includes(String(text)))).toEqual([]);
  });

  test('is a refusal if a mutation returned no data', async () => {
    await services.intercept({
      service: 'vosk',
      match: 'mutation mergeRequest',
      status: 200,
      body: { data: { mergeRequest: null }, errors: [{ message: 'Not yours', code: 'RECORD_INVALID' }] },
    });
    const change = 'mutation mergeRequest { mergeRequest(input: {}) { customer { id } } }';
    await expect(requestVosk(change)).rejects.toThrow('Not yours');
  });

  test('is a failure if tokens were requested', async () => {
    const { accessToken } = (await readVoskTokens()) ?? {};
    const data = { accessTokenRefresh: { accessToken: { accessToken, expiresAt: '2100-01-01' } } };
    const body = { data, errors: [{ message: 'Overloaded' }] };
    await services.intercept({ service: 'vosk', match: 'accessTokenRefresh', status: 200, body });
    await expect(requestRenewal(customerId, 'token')).rejects.toThrow('Overloaded');
  });
});

test('an outdated app shows the update prompt only once', async () => {
  await services.setValue('oldestVersion', '900.0.0');
  const calls = [sendQuery(), sendQuery(), requestRenewal(customerId, 'token')];
  expect(await Promise.allSettled(calls)).toEqual(
    calls.map(() => ({
      status: 'rejected',
      reason: expect.objectContaining({ name: 'GraphQLClientError' }),
    })),
  );
  const alerts = recordedCalls.flatMap(({ module, args }) => (module === 'alert' ? args : []));
  expect(alerts).toMatchObject([
    { title: 'Update Available', buttons: [{ label: 'Cancel' }, { label: 'Update' }] },
  ]);
  Object(alerts[0]).buttons.at(-1).onPress();
  await new Promise(setImmediate);
  expect(recordedCalls.at(-1)).toMatchObject({
    call: 'openUrl',
    args: ['https://play.google.com/store/apps/details?id=com.corla.app'],
  });
});
