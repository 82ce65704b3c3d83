import { createHash, createPublicKey, type JsonWebKey, randomBytes, verify } from 'node:crypto';
import { localSettings } from '@config/local';
import { connectServices } from '@services/testing/connectServices';

const services = connectServices();

const { CUSTOMER_ACCOUNT_CLIENT_ID_JP: clientId, SHOP_ID_JP: shopId } = localSettings(0);
const redirectUri = `shop.${shopId}.app://callback`;

/** Creates a simple browser that stores the cookies needed for signing in. */
function createBrowser() {
  const cookies = new Map<string, string>();
  return async (address: string, options: RequestInit = {}): Promise<Response> => {
    const cookie = [...cookies].map(([name, value]) => `${name}=${value}`).join('; ');
    const response = await services.fetch(address, { ...options, headers: { ...options.headers, cookie } });
    for (const line of response.headers.getSetCookie()) {
      const [, name, value] = /^([^=]+)=([^;]*)/.exec(line) ?? [];
      if (name) cookies.set(name, value ?? '');
    }
    return response;
  };
}

type Discovery = Record<
  'issuer' | 'authorization_endpoint' | 'token_endpoint' | 'jwks_uri' | 'end_session_endpoint',
  string
>;
type Tokens = { access_token: string; refresh_token: string; id_token: string; expires_in: number };

const getJson = async <T>(address: string): Promise<T> => (await services.fetch(address)).json();
const discover = () => getJson<Discovery>(`${services.getUrl('shop-jp')}/.well-known/openid-configuration`);

/** Follows the app's sign-in request to the URL that leads back to the app. Submits the login page if it appears. */
async function signIn(
  browse: ReturnType<typeof createBrowser>,
  verifier: string,
  email: string,
): Promise<{ callbackUrl: URL; loginPages: number }> {
  const { authorization_endpoint } = await discover();
  const query = new URLSearchParams({
    scope: 'openid email customer-account-api:full',
    client_id: clientId ?? '',
    response_type: 'code',
    redirect_uri: redirectUri,
    state: 'a state',
    nonce: 'a nonce',
    code_challenge: createHash('sha256').update(verifier).digest('base64url'),
    code_challenge_method: 'S256',
  });
  let address = `${authorization_endpoint}?${query}`;
  let loginPages = 0;
  while (!address.startsWith(redirectUri)) {
    let response = await browse(address);
    if (response.status === 200) {
      loginPages += 1;
      response = await browse(address, { method: 'POST', body: new URLSearchParams({ email }) });
    }
    address = new URL(response.headers.get('location') ?? '', address).href;
  }
  return { callbackUrl: new URL(address), loginPages };
}

async function requestTokens(form: Record<string, string>): Promise<Response> {
  const { token_endpoint } = await discover();
  return services.fetch(token_endpoint, {
    method: 'POST',
    body: new URLSearchParams({ client_id: clientId ?? '', ...form }),
  });
}

const decodeToken = (token: string) =>
  token
    .split('.')
    .slice(0, 2)
    .map((part) => JSON.parse(Buffer.from(part, 'base64url').toString()));

test('the app signs in with its code and verifier, and can renew the session', async () => {
  const verifier = randomBytes(64).toString('base64url');
  const { callbackUrl } = await signIn(createBrowser(), verifier, 'june@corla.test');
  expect(callbackUrl.searchParams.get('state')).toBe('a state');

  const code = {
    grant_type: 'authorization_code',
    code: callbackUrl.searchParams.get('code') ?? '',
    redirect_uri: redirectUri,
  };
  const response = await requestTokens({ ...code, code_verifier: verifier });
  const tokens: Tokens = await response.json();
  expect(tokens).toMatchObject({
    access_token: expect.any(String),
    refresh_token: expect.any(String),
    expires_in: 3600,
  });

  const [header, claims] = decodeToken(tokens.id_token);
  const { issuer, jwks_uri } = await discover();
  expect(header.alg).toBe('RS256');
  expect(claims).toMatchObject({ iss: issuer, aud: clientId, nonce: 'a nonce', email: 'june@corla.test' });
  const { keys } = await getJson<{ keys: (JsonWebKey & { kid: string })[] }>(jwks_uri);
  const key = keys.find(({ kid }) => kid === header.kid);
  const [signed, signature] = [
    tokens.id_token.slice(0, tokens.id_token.lastIndexOf('.')),
    tokens.id_token.split('.')[2] ?? '',
  ];
  expect(
    key &&
      verify(
        'RSA-SHA256',
        Buffer.from(signed),
        createPublicKey({ key, format: 'jwk' }),
        Buffer.from(signature, 'base64url'),
      ),
  ).toBe(true);

  const renewed: Tokens = await (
    await requestTokens({ grant_type: 'refresh_token', refresh_token: tokens.refresh_token })
  ).json();
  expect(renewed.access_token).not.toBe(tokens.access_token);

  // The storefront accepts the same token for the buyer.
  const cart = await services.fetch(`${services.getUrl('shop-jp')}/api/2026-04/graphql.json`, {
    method: 'POST',
    headers: { 'X-Shopify-Storefront-Access-Token': localSettings(0).SHOP_TOKEN_JP ?? '' },
    body: JSON.stringify({
      query:
        'mutation ($token: String) { cartCreate(input: { buyerIdentity: { customerAccessToken: $token } }) { cart { buyerIdentity { customer { firstName } } } } }',
      variables: { token: renewed.access_token },
    }),
  });
  expect(await cart.json()).toEqual({
    data: { cartCreate: { cart: { buyerIdentity: { customer: { firstName: 'June' } } } } },
  });
});

test('a code is refused with another verifier', async () => {
  const { callbackUrl } = await signIn(createBrowser(), 'v'.repeat(64), 'june@corla.test');
  const response = await requestTokens({
    grant_type: 'authorization_code',
    code: callbackUrl.searchParams.get('code') ?? '',
    redirect_uri: redirectUri,
    code_verifier: 'w'.repeat(64),
  });
  expect(response.status).toBe(400);
});

test('a browser stays signed in until the app signs out in it, even if another browser signs in', async () => {
  const [browse, browseElsewhere] = [createBrowser(), createBrowser()];
  const verifier = 'v'.repeat(64);
  const countLoginPages = async (browser: typeof browse) =>
    (await signIn(browser, verifier, 'theo@corla.test')).loginPages;
  const { callbackUrl } = await signIn(browse, verifier, 'theo@corla.test');
  expect(await countLoginPages(browse)).toBe(0);
  expect(await countLoginPages(browseElsewhere)).toBe(1);

  const tokens: Tokens = await (
    await requestTokens({
      grant_type: 'authorization_code',
      code: callbackUrl.searchParams.get('code') ?? '',
      redirect_uri: redirectUri,
      code_verifier: verifier,
    })
  ).json();
  // Signing out with a renewed token ends the same session.
  const renewed: Tokens = await (
    await requestTokens({ grant_type: 'refresh_token', refresh_token: tokens.refresh_token })
  ).json();
  const { end_session_endpoint } = await discover();
  const signOut = await services.fetch(`${end_session_endpoint}?id_token_hint=${renewed.id_token}`);
  expect(signOut.status).toBe(200);
  expect(await countLoginPages(browseElsewhere)).toBe(0);
  expect(await countLoginPages(createBrowser())).toBe(1);
  expect(await countLoginPages(browse)).toBe(1);
});

test('a test can sign a customer in without the login page', async () => {
  await services.setValue('customer', 'sam@corla.test');
  expect((await signIn(createBrowser(), 'v'.repeat(64), '')).loginPages).toBe(0);
});
