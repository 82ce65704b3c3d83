import { sentCookies } from '@tests/phone/webCookies';
import { createHttpClient } from './createHttpClient';

test('a request to a server named in a post sends no cookies of the web views', async () => {
  await createHttpClient({ adapter: 'xhr' }).get('https://products.test/1');
  expect(sentCookies).toEqual([false]);
});
