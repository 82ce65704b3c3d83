import { json } from 'node:stream/consumers';
import { createHttpClient } from '@framework/http/createHttpClient';
import { getFailure } from '@framework/http/testing/getFailure';
import { serve } from '@framework/http/testing/serve';
import { GraphQLClientError } from './GraphQLClientError';
import { createGraphQLClient } from './graphQLClient';
import type { TypedDocument } from './TypedDocument';

type Response = { status?: number; body: string };

let mockResponse: Response;
let received: { headers: Record<string, unknown>; body: unknown };

const server = serve(async (request, response) => {
  received = { headers: request.headers, body: await json(request) };
  response.writeHead(mockResponse.status ?? 200, { 'X-Request-Id': 'abc' }).end(mockResponse.body);
});

const TOKEN = 'shop-token-77';
const createClient = () =>
  createGraphQLClient(
    `${server.url}/graphql`,
    createHttpClient({ headers: { 'X-Shopify-Storefront-Access-Token': TOKEN } }),
  );

test('a request sends the document with its name, variables and headers, and returns the data', async () => {
  mockResponse = { body: JSON.stringify({ data: { shop: { name: '靴とバッグ' } } }) };
  const client = createClient();
  const document: TypedDocument<object, { id: string }> = 'query shopName($id: ID) { shop { name } }';
  await expect(client.rawRequest(document, { id: '1' }, { 'X-Extra': 'yes' })).resolves.toEqual({
    data: { shop: { name: '靴とバッグ' } },
    headers: expect.objectContaining({ 'x-request-id': 'abc' }),
  });
  expect(received.body).toEqual({ query: document, variables: { id: '1' }, operationName: 'shopName' });
  expect(received.headers).toMatchObject({
    'content-type': 'application/json',
    'x-extra': 'yes',
    'x-shopify-storefront-access-token': TOKEN,
  });
});

test.each<[string, Response, string, object]>([
  [
    'an error status',
    { status: 401, body: '{"errors":[{"message":"","extensions":{"code":"UNAUTHORIZED"}}]}' },
    'GraphQL Error (Code: 401): {"response":{',
    { status: 401, errors: [{ message: '', extensions: { code: 'UNAUTHORIZED' } }] },
  ],
  [
    "a gateway's page",
    { status: 502, body: '<h1>Bad Gateway</h1>' },
    'GraphQL Error (Code: 502): {"response":{"error":"<h1>Bad Gateway</h1>"',
    { status: 502, error: '<h1>Bad Gateway</h1>' },
  ],
  [
    'errors beside data',
    { body: '{"data":{"cart":null},"errors":[{"message":"invalid id"}]}' },
    'invalid id: {"response":{"data":{"cart":null}',
    { status: 200, data: { cart: null }, errors: [{ message: 'invalid id' }] },
  ],
  [
    'a response without data',
    { body: '{"data":null}' },
    'GraphQL Error (Code: 200)',
    { status: 200, error: '{"data":null}' },
  ],
])('the call fails: %s', async (_name, serverResponse, message, response) => {
  mockResponse = serverResponse;
  const error = await getFailure(createClient().request('{ cart }'));
  expect(error).toBeInstanceOf(GraphQLClientError);
  expect(error).toMatchObject({ response });
  expect(error).toHaveProperty('response.data', 'data' in response ? response.data : undefined);
  expect(String(error)).toMatch(`GraphQLClientError: ${message}`);
});

describe('a reported error contains no secret', () => {
  const secrets = {
    customerAccessToken: 'customer-token-1',
    input: { email: 'ann@example.com', secondaryEmail: 'ben@example.com', password: 'open sesame' },
    payment: { vaultId: 'vault-5' },
    lines: [{ attributes: [{ key: '_proof', value: 'attestation-9' }] }],
    id: 'gid://shopify/MailingAddress/1?model_name=CustomerAddress&customer_access_token=customer-token-3',
  };
  const query: TypedDocument<object, typeof secrets> = '{ customer }';
  const secretValues = [
    TOKEN,
    'customer-token-1',
    'customer-token-3',
    'open sesame',
    'vault-5',
    'attestation-9',
    'ann@example.com',
    'ben@example.com',
  ];
  const serialize = (error: unknown) => {
    const { message, stack } = error as Error;
    return JSON.stringify([message, stack, error, { ...(error as object) }]);
  };

  test('when the response quotes the request, and the caller still gets the complete data', async () => {
    const data = { customer: { accessToken: 'new-token-2', email: 'ann@example.com' } };
    mockResponse = {
      body: JSON.stringify({
        data,
        errors: [
          {
            message: `Variable "$customerAccessToken" got invalid value "customer-token-1" from shop-token-77: ${JSON.stringify(secrets)}`,
            extensions: { code: 'INVALID_VARIABLE', value: secrets, problems: ['attestation-9'] },
          },
        ],
      }),
    };
    const error = await getFailure(createClient().request(query, secrets));
    expect(error).toHaveProperty('message', expect.stringContaining('Variable "$customerAccessToken" got'));
    expect(error).toHaveProperty('response.errors.0.extensions.code', 'INVALID_VARIABLE');
    expect(error).toHaveProperty('response.data', data);
    const reportedText = serialize(error);
    expect([...secretValues, 'new-token-2'].filter((text) => reportedText.includes(text))).toEqual([]);
  });

  test('when there is no connection', async () => {
    const client = createGraphQLClient(
      'http://localhost:1/graphql',
      createHttpClient({ headers: { 'X-Shopify-Storefront-Access-Token': TOKEN } }),
    );
    const error = await getFailure(client.request(query, secrets));
    expect(error).toMatchObject({ isAxiosError: true, code: 'ECONNREFUSED' });
    expect(secretValues.filter((text) => serialize(error).includes(text))).toEqual([]);
  });
});
