import { env } from '@framework/env/env';
import { createGraphQLClient } from '@framework/storefront-api/graphQLClient';
import { throttled } from '@services/storefront/orders';
import { connectApp } from '@services/testing/connectApp';
import { createStorefrontClient } from './createStorefrontClient';
import { localizationQuery } from './menus.documents';

const running = connectApp();
beforeEach(() => {
  jest.spyOn(console, 'info').mockImplementation();
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
});
afterEach(() => void jest.useRealTimers());

const PAUSE_MS = 5000;

/** Runs a request to its end without real pauses. Gives the outcome and the number of pauses. */
async function settle(run: () => Promise<unknown>) {
  const timers = jest.spyOn(globalThis, 'setTimeout');
  const countPauses = () => timers.mock.calls.filter(([, wait]) => wait === PAUSE_MS).length;
  let outcome: unknown;
  run().then(
    () => {
      outcome = 'answered';
    },
    (error) => {
      outcome = error;
    },
  );
  let pauses = 0;
  while (!outcome) {
    await new Promise(setImmediate);
    if (countPauses() === pauses) continue;
    pauses += 1;
    await jest.advanceTimersByTimeAsync(PAUSE_MS);
  }
  timers.mockRestore();
  return { outcome, pauses };
}

const refusal = (...messages: unknown[]) => ({
  ...throttled,
  body: { errors: messages.map((message) => ({ message })) },
});

test.each([
  ['sent again after five seconds', throttled, 1, 1, 'answered'],
  [
    'sent again four times at the most',
    throttled,
    5,
    4,
    expect.objectContaining({ name: 'GraphQLClientError' }),
  ],
  ['not sent again for another reason', refusal('throttled'), 1, 0, expect.any(Error)],
  ['not sent again for a name', { ...throttled, body: { data: { name: 'Throttled' } } }, 1, 0, 'answered'],
  ['not sent again for faults that it can not read', refusal('Throttled', 7), 1, 0, expect.any(Error)],
])('a request is %s', async (_name, order, times, resends, expected) => {
  const { length } = await running.received();
  await running.order({ ...order, times });
  const store = env.dataSource.shopify.shop.EU;
  const client = createGraphQLClient(store.domain, createStorefrontClient(store));
  const { outcome, pauses } = await settle(() => client.request(localizationQuery, { language: 'EN' }));
  expect(outcome).toEqual(expected);
  expect(pauses).toBe(resends);

  const requests = (await running.received()).slice(length);
  expect(requests).toHaveLength(resends + 1);
  const [first] = requests;
  expect(first?.headers).toMatchObject({ 'accept-language': 'en-US' });
  for (const request of requests) expect(request).toEqual(first);
});
