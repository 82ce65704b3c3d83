import { readFileSync } from 'node:fs';
import { createHttpClient } from '@framework/http/createHttpClient';
import axios from 'axios';
import { createGraphQLClient } from './graphQLClient';

test('when a connection fails, the phone retries only read requests', async () => {
  const [, header = ''] =
    /ONLY_READS = "([^"]+)"/.exec(readFileSync('platform/native/SentOnce.kt', 'utf8')) ?? [];
  const headerValues: unknown[] = [];
  const http = createHttpClient({
    async adapter(config) {
      headerValues.push(config.headers.get(header));
      return { config, data: '{"data":{}}', headers: {}, status: 200, statusText: 'OK' };
    },
  });
  const client = createGraphQLClient('https://shop.test', http);
  await client.request('query cart { cart { id } }');
  await client.request('mutation cartCreate { cartCreate { cart { id } } }');
  expect(headerValues).toEqual(['true', undefined]);
});

test('responses reach JavaScript as text, because a phone would pass binary data as Base64', async () => {
  const types: unknown[] = [];
  const http = axios.create({
    async adapter(config) {
      types.push(config.responseType);
      return { config, data: '{"data":{}}', headers: {}, status: 200, statusText: 'OK' };
    },
  });
  await createGraphQLClient('https://shop.test', http).request('query cart { cart { id } }');
  expect(types).toEqual(['text']);
});
