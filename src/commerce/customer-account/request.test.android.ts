import { sentCookies } from '@tests/phone/webCookies';
import { request, requestWithLoginPageCookies } from './request';

test("only the request that ends the login page's session carries the cookies of the web views", async () => {
  const config = { adapter: 'xhr', url: 'https://identity.test/1' };
  await request(config);
  await requestWithLoginPageCookies(config);
  expect(sentCookies).toEqual([false, true]);
});
