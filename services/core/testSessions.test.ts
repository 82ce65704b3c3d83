import { connectServices } from '@services/testing/connectServices';
import { waitFor } from '@tests/harness/waitFor';

const services = connectServices();

const config = () => services.getUrl('config');

test('an interception affects only its own session, and only the given number of requests', async () => {
  await services.intercept({ service: 'remoteConfig', status: 503, body: { error: 'down' }, times: 1 });
  expect((await services.fetch(config(), {}, 'somebody else')).status).toBe(200);
  const refused = await services.fetch(config());
  expect([refused.status, await refused.json()]).toEqual([503, { error: 'down' }]);
  expect((await services.fetch(config())).status).toBe(200);
});

test('an interception can delay a response', async () => {
  await services.intercept({ service: 'remoteConfig', delayMs: 300, times: 1 });
  const start = performance.now();
  await services.fetch(config());
  expect(performance.now() - start).toBeGreaterThan(290);
});

test('an interception can block a request until the test releases it or resets the session', async () => {
  const release = await services.hold({ service: 'remoteConfig', times: 1 });
  const [first, second] = [services.fetch(config()), services.fetch(config(), {}, 'somebody else')];
  expect((await second).status).toBe(200);
  await services.setValue('remoteConfig', { greeting: 'new' });
  await release();
  expect(await (await first).json()).toMatchObject({ greeting: 'new' });
  await services.hold({ service: 'remoteConfig', times: 1 });
  const { length } = await services.getReceivedRequests();
  const last = services.fetch(config());
  await waitFor(async () => expect(await services.getReceivedRequests()).toHaveLength(length + 1));
  await services.reset();
  await expect(last).rejects.toThrow();
});

test('a delayed response does not contain later changes', async () => {
  await services.intercept({ service: 'remoteConfig', responseDelayMs: 300, times: 1 });
  const { length } = await services.getReceivedRequests();
  const heldResponse = services.fetch(config());
  await waitFor(async () => expect(await services.getReceivedRequests()).toHaveLength(length + 1));
  await services.setValue('remoteConfig', { greeting: 'new' });
  expect(await (await services.fetch(config())).json()).toMatchObject({ greeting: 'new' });
  expect(await (await heldResponse).json()).not.toHaveProperty('greeting');
});

test('an interception can close the connection or never respond, without affecting other sessions', async () => {
  await services.intercept({ service: 'remoteConfig', dropsRequest: true, times: 1 });
  await expect(services.fetch(config())).rejects.toThrow();

  await services.intercept({ service: 'remoteConfig', hang: true, times: 1 });
  const hanging = services.fetch(config(), { signal: AbortSignal.timeout(400) });
  expect((await services.fetch(config(), {}, 'somebody else')).status).toBe(200);
  await expect(hanging).rejects.toThrow('timeout');
});

test('two services on one host handle their own paths, and other paths return 404', async () => {
  const fetchStatus = async (path: string) =>
    (await services.fetch(services.getUrl('shop-us') + path)).status;
  expect([
    await fetchStatus('/.well-known/openid-configuration'),
    await fetchStatus('/api/2026-04/graphql.json'),
    await fetchStatus('/else'),
  ]).toEqual([200, 404, 404]);
});
