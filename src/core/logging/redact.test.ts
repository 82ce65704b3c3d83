/*
 * Checks that redaction removes secrets and personal data from texts, nested values and errors,
 * yet keeps what a report needs. The first tests call the redaction directly, with tables of
 * inputs, cyclic values and depth limits. The last sends a real request to a local server and
 * follows its failure through the error data and the console log.
 */
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { inspect } from 'node:util';
import { createHttpClient } from '@framework/http/createHttpClient';
import Big from 'big.js';
import { logError } from './console';
import { getDataFromError } from './dataFromError';
import { redact } from './redact';

/**
 * The slash, plus and equals signs change when a URL is encoded, so plain and encoded forms
 * differ. The assertions look for "S3cr", which reads the same in both.
 */
const SECRET = 'S3cr/t-+==';

/** Serializes everything in a value that a report would contain. */
function serialize(value: unknown): string {
  // An error's message, stack and cause are not enumerable, so JSON.stringify would skip them and
  // a leak there would go unseen. Other values borrow those of an empty error.
  const { message, stack, cause } = value instanceof Error ? value : new Error('');
  return JSON.stringify([value, message, stack, cause]);
}

test.each<[string, unknown]>([
  [
    'headers in any letter case',
    {
      headers: {
        'ACCESS-TOKEN': SECRET,
        authorization: `Bearer ${SECRET}`,
        'Corla-Api-Key': SECRET,
        apikey: SECRET,
        'X-Shopify-Storefront-Access-Token': SECRET,
        'x-shopify-customer-access-token': SECRET,
        'X-Wonderment-Access-Token': SECRET,
        Cookie: SECRET,
        'set-cookie': [SECRET],
        Latitude: SECRET,
        longitude: SECRET,
      },
    },
  ],
  ['header lines', { _header: `GET / HTTP/1.1\r\nAccept: */*\r\nAuthorization: Bearer ${SECRET}\r\n\r\n` }],
  ['parameters', { params: { apiKey: SECRET } }],
  ['the query of a URL', `see https://shop.test/search?q=a&apiKey=${encodeURIComponent(SECRET)}#top`],
  [
    "the id of a customer's address",
    { id: `gid://shop/Address/1?model_name=CustomerAddress&customer_access_token=${SECRET}` },
  ],
  ['the callback URL of a sign-in', `corla://callback?code=${encodeURIComponent(SECRET)}&state=1`],
  ['a link to a gift', `corla://id/nibbet/qr?redeem=${encodeURIComponent(SECRET)}`],
  [
    'a bag',
    {
      id: `gid://shopify/Cart/1?key=${SECRET}`,
      webviewCheckoutUrl: `https://shop.test/cart/c/1?key=${encodeURIComponent(SECRET)}&locale=en`,
      link: `corla://app/checkout?checkoutUrl=${encodeURIComponent(`https://shop.test/cart/c/1?a=1&key=${SECRET}`)}`,
    },
  ],
  [
    'a link within a link',
    `/external?uri=${encodeURIComponent(`https://corla.test/x?redeem=${encodeURIComponent(SECRET)}&a=1`)}&title=`,
  ],
  ['the page of a gift card', `https://shop.test/gift_cards/90/${encodeURIComponent(SECRET)}?a=1`],
  [
    'a link to an invoice',
    `/external?uri=${encodeURIComponent(`https://shop.test/9/invoices/${encodeURIComponent(SECRET)}`)}&title=`,
  ],
  ["a partner's gift card", { customerExtra: { activeGiftCard: { gan: SECRET } } }],
  ["a partner's gift card in a response", JSON.stringify({ activeGiftCard: { gan: SECRET } })],
  [
    "a friend's contact details",
    { input: { secondaryEmail: SECRET, buddy: { email: SECRET, phoneNumber: SECRET } } },
  ],
  ["a friend's contact details in a body", JSON.stringify({ variables: { secondaryEmail: SECRET } })],
  [
    'a form',
    { data: new URLSearchParams({ code: SECRET, code_verifier: SECRET, refresh_token: SECRET }).toString() },
  ],
  [
    'a JSON body',
    { data: JSON.stringify({ variables: { accessToken: SECRET, input: { idToken: SECRET } } }) },
  ],
  ['JSON in JSON', JSON.stringify({ data: JSON.stringify({ password: `"${SECRET}`, id: 1 }) })],
  ['truncated JSON', `GraphQL Error: {"variables":{"customerAccessToken":"${SECRET}`],
  ['a session', { session: { accessToken: SECRET, refreshToken: SECRET, idToken: SECRET } }],
  ['a cart line', { lines: [{ attributes: [{ value: SECRET, key: '_psdtxavv_yhmkl_e3' }] }] }],
  ['a cart line in a body', JSON.stringify({ attributes: [{ key: '_mac_hash', value: SECRET }] })],
  ['an error', Object.assign(new Error(`{"access_token":"${SECRET}"}`), { config: { apiKey: SECRET } })],
  ['the cause of an error', new Error('outer', { cause: { shopifyCustomerAccessToken: SECRET } })],
])('no secret survives in %s', (_case, value) => {
  // Proves that the input shows the secret in its serialized form; otherwise the next assertion
  // could pass without any redaction.
  expect(serialize(value)).toContain('S3cr');
  expect(serialize(redact(value))).not.toContain('S3cr');
});

/**
 * Base64 of a text that starts with {" begins with "eyJ", which is how the redaction recognizes
 * encoded JSON.
 */
const search = btoa(JSON.stringify({ query: '1001', email: 'june@corla.test' }));

test.each([
  [
    'Query | wonderment | orders | 1001 | Jürgen.Hale+shop@mail.Corla.TEST | US',
    'Query | wonderment | orders | 1001 |  | US',
  ],
  ['/search/june%2Bshop%40corla.test?a=1', '/search/?a=1'],
  ['https://corla.test/x?to=%2Fy%3Fbuyer%3Djune%2540corla.test', 'https://corla.test/x?to=%2Fy%3Fbuyer%3D'],
  [`/shipments/search/1001?t=${encodeURIComponent(search)}&a=1`, '/shipments/search/1001?t=&a=1'],
  ['logo@2x.png of react@19.2.0 by @corla/kit', 'logo@2x.png of react@19.2.0 by @corla/kit'],
])('personal data is removed from %j', (text, expected) => {
  expect(redact(text)).toBe(expected);
});

test('all other data is copied, and the original does not change', () => {
  const cart = {
    id: 'a',
    total: new Big('12.50'),
    at: new Date(0),
    attributes: [{ key: 'title', value: 'b' }],
  };
  // Assigned members are enumerable, so they are copied in addition to the message, name and
  // stack. The byte array is reduced to its length.
  const error = Object.assign(new TypeError('Refused'), {
    code: 'ECONNABORTED',
    bytes: new Uint8Array(4),
    cart,
  });
  const value = { error, password: SECRET, again: {} };
  // Closes a cycle, which would recurse forever if copies weren't registered before their members
  // are visited.
  value.again = value;

  const copy = redact(value);
  expect(copy).toEqual({
    error: expect.objectContaining({
      message: 'Refused',
      name: 'TypeError',
      stack: error.stack,
      code: 'ECONNABORTED',
      bytes: '4 bytes',
      cart: { ...cart, total: '12.5', at: '1970-01-01T00:00:00.000Z' },
    }),
    again: copy,
  });
  // The cycle must lead back to the copy itself, not to the original, which still holds the
  // password.
  expect(copy.again).toBe(copy);
  expect(value.password).toBe(SECRET);
});

test('objects below the maximum depth are replaced by their type, but not decimals', () => {
  const value = { page: { products: [{ id: 'a', price: new Big(9), tags: ['b'] }], total: 1 } };
  // Each object or list uses up one level: the root has 4, the page 3, the products 2 and the
  // product 1, which leaves 0 for its tags. The price has 0 as well, but its JSON form is taken
  // before the depth is checked.
  expect(redact(value, 4)).toEqual({
    page: { products: [{ id: 'a', price: '9', tags: '[Array]' }], total: 1 },
  });
  // Here the products are reached with 0 levels left, while the total is a plain number and needs
  // none.
  expect(redact(value, 2)).toEqual({ page: { products: '[Array]', total: 1 } });
});

test('a redacted copy is reused, unless the maximum depth is lower', () => {
  const copy = redact({ page: { products: [1] } }, 3);
  // Without a limit, a value that redact returned earlier comes back as the same object, even if
  // that earlier call had a limit.
  expect(redact(copy)).toBe(copy);
  // A limit always leads to a new copy: the root uses the only level, so the page becomes its
  // type.
  expect(redact(copy, 1)).toEqual({ page: '[Object]' });
});

test('a failed request is reported and logged without its credentials', async () => {
  // Port 0 lets the system pick a free port, which is read back for the request. The status 500
  // makes the request fail.
  const server = createServer((_request, response) =>
    response.writeHead(500).end('{"reason":"busy"}'),
  ).listen(0);
  const { port } = server.address() as AddressInfo;
  const client = createHttpClient({
    headers: { Authorization: SECRET },
    params: { apiKey: SECRET, page: 2 },
  });
  // The catch turns the rejection into a plain value for the assertions.
  const error = await client
    .post(`http://127.0.0.1:${port}/token`, { refreshToken: SECRET })
    .catch((failure: unknown) => failure);
  server.close();

  const data = getDataFromError(error);
  // In the path, the private parameter keeps its name and loses its value, and the harmless page
  // number stays in both places.
  expect(data).toMatchObject({
    config: { params: { page: 2 } },
    request: { path: '/token?apiKey=&page=2' },
    response: { status: 500, data: { reason: 'busy' } },
  });
  // By default, inspect stops after two nested levels, which could hide a leak further down.
  // Unlike JSON.stringify, it also copes with cycles.
  expect(inspect(data, { depth: 8 })).not.toContain('S3cr');

  // The spy keeps the expected error out of the test output and records what would have been
  // printed.
  const consoleError = jest.spyOn(console, 'error').mockImplementation();
  const context = { attempt: 1 };
  logError(error, context);
  const [loggedError, ...rest] = consoleError.mock.calls[0] ?? [];
  expect(loggedError).toMatchObject({ message: 'Request failed with status code 500', name: 'AxiosError' });
  expect(inspect(loggedError, { depth: 8 })).not.toContain('S3cr');
  // The context is passed on after the error with its content unchanged.
  expect(rest).toEqual([context]);
});
