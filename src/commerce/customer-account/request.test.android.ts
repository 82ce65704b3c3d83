import { request, requestAsPage } from './request';

/** A request as the toolkit makes it on a phone: it sends the web views' cookies along unless it is told not to. */
const sent: boolean[] = [];
class PhoneRequest {
  withCredentials = true;
  onloadend = () => {};
  readyState = 4;
  status = 200;
  open() {}
  getAllResponseHeaders = () => '';
  send() {
    sent.push(this.withCredentials);
    this.onloadend();
  }
}

test('only the request that ends the session of the login page carries the cookies of the web views', async () => {
  Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
  const config = { adapter: 'xhr', url: 'https://identity.test/1' };
  await request(config);
  await requestAsPage(config);
  expect(sent).toEqual([false, true]);
});
