import { env } from '@framework/env/env';
import { connectApp } from '@services/testing/connectApp';
import { GlobalAppSettingsService } from './GlobalAppSettingsService';
import { PlausibleService } from './PlausibleService';

const services = connectApp();
afterEach(() => services.reset());
// The service logs the broken setting.
jest.spyOn(console, 'warn').mockImplementation();

const createSettings = (settingValue: string) => [
  { settingKey: 'broken', settingValue: 'perhaps', dataType: 'boolean' },
  { settingKey: 'isPlausibleAnalyticsEnabled', settingValue, dataType: 'boolean' },
];

test.each([
  ['localhost', false, 0],
  ['localhost', true, 1],
  ['shop.corla.test', false, 1],
])(
  'on a page of "%s", with `trackLocalHost` %s, %d events are sent',
  async (hostname, trackLocalHost, sent) => {
    const response = { status: 200, body: createSettings('true') };
    await services.intercept({ service: 'engagement', match: 'getGlobalAppSettings', ...response });
    Object.assign(globalThis, { location: { hostname } });
    const { appId, baseURL } = env.engagementFeeds;
    const settings = new GlobalAppSettingsService(appId, baseURL);
    const tracker = new PlausibleService(appId, settings, { trackLocalHost });
    const sending = tracker.trackEvent('onClick', { postId: '1', postTitle: 'Linen' });
    // The HTTP client would otherwise assume a browser.
    Reflect.deleteProperty(globalThis, 'location');
    await sending;
    const events = (await services.getReceivedRequests()).filter(({ service }) => service === 'feedEvents');
    expect(events).toHaveLength(sent);
  },
);

test.each([
  ['switched off', { status: 200, body: createSettings('false') }, []],
  ['switched on', { status: 200, body: createSettings('true') }, ['onClick', 'postImpression']],
  ['unknown', { status: 503 }, ['onClick', 'postImpression']],
])(
  'events wait for the settings, and are dropped only if tracking is switched off: %s',
  async (_case, response, reported) => {
    await services.intercept({
      service: 'engagement',
      match: 'getGlobalAppSettings',
      delayMs: 200,
      ...response,
    });
    const { appId, baseURL } = env.engagementFeeds;
    const tracker = new PlausibleService(appId, new GlobalAppSettingsService(appId, baseURL));
    const tracked = jest.spyOn(tracker, 'trackEvent');
    tracker.trackPostImpression({ postId: '1', postTitle: 'Linen' });
    tracker.trackClickEvent({ postId: '1', postTitle: 'Linen' });
    await Promise.all(tracked.mock.results.map(({ value }) => value));
    const count = async () =>
      (await services.getReceivedRequests()).filter(({ url }) => url.includes('getGlobalAppSettings')).length;
    const requestCount = await count();
    const events = (await services.getReceivedRequests()).filter(({ service }) => service === 'feedEvents');
    // Events are sent in parallel, and may arrive in any order.
    expect(events.map(({ body }) => JSON.parse(body).name).sort()).toEqual(reported);
    // An event doesn't request failed settings again: so many requests would overload a busy service.
    await tracker.trackEvent('onClick', { postId: '1', postTitle: 'Linen' });
    expect(await count()).toBe(requestCount);
  },
);
