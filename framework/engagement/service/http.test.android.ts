import { createServiceClient } from './http';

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

test('a request to a server that a post names carries no cookies of the web views', async () => {
  Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
  await createServiceClient({ adapter: 'xhr' }).get('https://products.test/1');
  expect(sent).toEqual([false]);
});
