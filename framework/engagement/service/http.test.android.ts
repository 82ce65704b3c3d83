import { createServiceClient } from './http';

/** As the toolkit's own: it sends the web views' cookies along unless it is told not to. */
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

test('a server that a post names does not learn who is signed in to the web views', async () => {
  Object.assign(globalThis, { XMLHttpRequest: PhoneRequest });
  await createServiceClient({ adapter: 'xhr' }).get('https://products.test/1');
  expect(sent).toEqual([false]);
});
