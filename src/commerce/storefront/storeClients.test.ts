import { env } from '@framework/env/env';
import { throttled } from '@services/storefront/interceptions';
import { connectApp } from '@services/testing/connectApp';
import { waitFor } from '@tests/harness/waitFor';
import { relatedCollectionsQuery } from './menus.documents';
import { createStoreClient } from './storeClients';

const services = connectApp();
beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
});
afterEach(() => void jest.useRealTimers());

const PAUSE_MS = 5000;

/** Runs a request to its end without real pauses. Returns the outcome and the number of pauses. */
async function settle(run: () => Promise<unknown>) {
  const timers = jest.spyOn(globalThis, 'setTimeout');
  const countPauses = () => timers.mock.calls.filter(([, wait]) => wait === PAUSE_MS).length;
  let outcome: unknown;
  run().then(
    () => {
      outcome = 'responded';
    },
    (error) => {
      outcome = error;
    },
  );
  let pauses = 0;
  await waitFor(async () => {
    if (countPauses() > pauses) {
      pauses += 1;
      await jest.advanceTimersByTimeAsync(PAUSE_MS);
    }
    expect(outcome).toBeDefined();
  });
  timers.mockRestore();
  return { outcome, pauses };
}

const refusal = (...messages: unknown[]) => ({
  ...throttled,
  body: { errors: messages.map((message) => ({ message })) },
});

test.each([
  ['retried after five seconds', throttled, 1, 1, 'responded'],
  [
    'retried four times at the most',
    throttled,
    5,
    4,
    expect.objectContaining({ name: 'GraphQLClientError' }),
  ],
  ['not retried after another error', refusal('throttled'), 1, 0, expect.any(Error)],
  [
    'not retried if only the data contains the word',
    { ...throttled, body: { data: { name: 'Throttled' } } },
    1,
    0,
    'responded',
  ],
  ['not retried if an error is malformed', refusal('Throttled', 7), 1, 0, expect.any(Error)],
])('a request is %s', async (_name, interception, times, retries, expected) => {
  const { length } = await services.getReceivedRequests();
  await services.intercept({ ...interception, times });
  const client = createStoreClient(env.dataSource.shopify.shop.EU);
  const variables = { handle: 'shop-men', language: 'EN' };
  const { outcome, pauses } = await settle(() => client.request(relatedCollectionsQuery, variables));
  expect(outcome).toEqual(expected);
  expect(pauses).toBe(retries);

  const requests = (await services.getReceivedRequests()).slice(length);
  expect(requests).toHaveLength(retries + 1);
  const [first] = requests;
  expect(first?.headers).toMatchObject({ 'accept-language': 'en-US' });
  for (const request of requests) expect(request).toEqual(first);
});
