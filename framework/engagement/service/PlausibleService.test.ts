import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { feedSettings } from './feedSettings';
import { PlausibleService } from './PlausibleService';

const services = connectApp();

const getSetting = jest.spyOn(feedSettings, 'get').mockResolvedValue(true);
const getEvents = async () =>
  (await services.getReceivedRequests()).filter(({ service }) => service === 'feedEvents');

const post = { postId: '1', postTitle: 'Linen' };
const { eventsURL } = env.engagement;
// In capitals, the URL leads to the local service, too, but does not look like it.
const otherURL = eventsURL.replace('localhost', 'LOCALHOST');

test.each([
  ['localhost', 'a local service', eventsURL, 1],
  ['localhost', 'another service', otherURL, 0],
  ['shop.corla.test', 'another service', otherURL, 1],
])(
  'from a page of "%s", %s receives its events only if it is meant to',
  async (hostname, _service, url, sent) => {
    jest.replaceProperty(env.engagement, 'eventsURL', url);
    const tracker = new PlausibleService();
    Object.assign(globalThis, { location: { hostname } });
    const sending = tracker.trackEvent('onClick', post);
    // The HTTP client would otherwise assume a browser.
    Reflect.deleteProperty(globalThis, 'location');
    await sending;
    expect(await getEvents()).toHaveLength(sent);
  },
);

test.each<[string, () => Promise<unknown>, string[]]>([
  ['switched off', async () => false, []],
  ['switched on', async () => true, ['onClick', 'postImpression']],
  ['unknown', () => Promise.reject(new Error('busy')), ['onClick', 'postImpression']],
])('events are dropped only if tracking is switched off: %s', async (_case, readSetting, reported) => {
  getSetting.mockReset().mockImplementation(readSetting);
  const tracker = new PlausibleService();
  const tracked = jest.spyOn(tracker, 'trackEvent');
  for (let time = 0; time < 2; time += 1) tracker.trackPostImpression(post);
  tracker.trackClickEvent(post);
  tracker.trackClickEvent({ postTitle: 'An event without a post' });
  await Promise.all(tracked.mock.results.map(({ value }) => value));
  // Events are sent in parallel, and may arrive in any order.
  expect((await getEvents()).map(({ body }) => JSON.parse(body).name).sort()).toEqual(reported);
  // An event doesn't request failed settings again: so many requests would overload a busy service.
  expect(getSetting).toHaveBeenCalledTimes(1);
});
