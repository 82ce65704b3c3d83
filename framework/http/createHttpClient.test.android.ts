import { sentCookies } from '@tests/phone/webCookies';
import { createHttpClient } from './createHttpClient';

test("requests don't include the web view's cookies", async () => {
  await createHttpClient({ adapter: 'xhr' }).get('https://products.test/1');
  expect(sentCookies).toEqual([false]);
});
