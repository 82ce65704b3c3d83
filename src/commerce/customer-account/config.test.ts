import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { getCustomerAccountConfig } from './config';
import { DiscoveryService } from './discoveryService';

const entries = env.dataSource.shopifyCustomerAccount;
const entry = entries.US;
afterEach(() => {
  entries.US = entry;
});

test.each([
  [undefined, ['openid', 'email', 'customer-account-api:full']],
  [[' ', 'openid'], ['openid']],
  [[], []],
])('the scopes %j are requested as %j', async (scopes, expected) => {
  entries.US = { ...entry, scopes, postLogoutRedirectUri: ' ' };
  expect(await getCustomerAccountConfig()).toEqual({
    ...entry,
    postLogoutRedirectUri: undefined,
    scopes: expected,
    shopDomain: 'shop-us.localhost',
  });
});

test.each([undefined, { oauthClientId: '   ' }, { oauthRedirectUri: '' }, { postLogoutRedirectUri: null }])(
  "signing in fails if the region's configuration has %j",
  async (changes) => {
    Object.assign(entries, { US: changes && { ...entry, ...changes } });
    await expect(getCustomerAccountConfig()).rejects.toThrow('Customer Account API config missing.');
  },
);

describe('discovery', () => {
  const services = connectApp();

  test('a valid discovery document is cached, and an invalid one is requested again', async () => {
    const service = new DiscoveryService();
    const discover = () => service.getOpenIdConfig('shop-us.localhost');
    const document = { authorization_endpoint: 'a', token_endpoint: 't', jwks_uri: 'j', issuer: 'i' };
    const respond = (status: number, body: object) =>
      services.intercept({ service: 'identity', times: 1, status, body });

    await respond(500, document);
    await expect(discover()).rejects.toThrow('Failed to fetch discovery document: 500');
    await respond(200, { ...document, end_session_endpoint: null });
    await expect(discover()).rejects.toThrow(
      'Invalid discovery document: https://shop-us.localhost/.well-known/openid-configuration',
    );
    await respond(200, document);
    expect(await discover()).toEqual(document);
    expect(await discover()).toEqual(document);
    expect(await services.getReceivedRequests()).toHaveLength(3);
  });

  test('the next app start uses the stored URL at once, and the new one after the response', async () => {
    const start = async (shop: string, url: string) => {
      const body = { graphql_api: url };
      await services.intercept({
        service: 'identity',
        match: 'customer-account-api',
        times: 1,
        status: 200,
        body,
      });
      const service = new DiscoveryService();
      const getUrl = async () => (await service.getCustomerAccountApiConfig(shop)).graphql_api;
      const first = await getUrl();
      await waitFor(async () => expect(await getUrl()).toBe(url));
      return first;
    };
    expect(await start('shop-us.localhost', 'old')).toBe('old');
    expect(await start('shop-us.localhost', 'new')).toBe('old');
    expect(await start('shop-us.localhost', 'newest')).toBe('new');
    expect(await start('shop-jp.localhost', 'Japanese')).toBe('Japanese');
  });
});
