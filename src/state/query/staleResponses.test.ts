import { runHook } from '@tests/harness/runHook';
import { createChangeDetector } from '@/core/changes/createChangeDetector';
import { queryClient } from '@/core/query/queryClient';
import { connectStore } from '@/core/store/connectedStore';
import { setStoreFlag } from '@/core/store/flags';
import { remoteConfigDefaults } from '@/core/store/remoteConfigRecord';
import { store } from '../store';
import { defineQuery, useDefinedQuery } from './defineQuery';
import { removeQueries } from './removeQueries';

/** The service's current price. Each response contains the price at the time of its request. */
let price = 'old';
let pendingResponses: (() => void)[] = [];
const requestPrice = () => {
  const response = price;
  return new Promise<string>((resolve) => void pendingResponses.push(() => resolve(response)));
};

const priceQuery = defineQuery(() => ({
  key: ['shopify', 'price'],
  fetch: requestPrice,
  access: 'everybody',
}));
async function sendResponses(): Promise<void> {
  while (pendingResponses.length) {
    for (const send of pendingResponses.splice(0)) send();
    await new Promise(setImmediate);
  }
}

beforeEach(() => {
  price = 'old';
  pendingResponses = [];
  queryClient.clear();
});

const changes = {
  'is invalidated': () => void priceQuery().invalidate(),
  'has been changed': () => void priceQuery().write('new'),
  'has been removed': () => void removeQueries(['shopify']),
  'is refetched': () => void priceQuery().fetch({ refetch: 'force' }),
};

beforeAll(() => connectStore(store));

test.each(
  Object.entries(changes).flatMap(([name, change]) =>
    [false, true].flatMap((isCached) =>
      [false, true].map((mutex_enabled) => ({ name, change, isCached, mutex_enabled })),
    ),
  ),
)(
  'data that $name while it is loading is not replaced by the older response (cached: $isCached, mutex: $mutex_enabled)',
  async ({ change, isCached, mutex_enabled }) => {
    setStoreFlag('remoteConfig', { ...remoteConfigDefaults, mutex_enabled });
    const component = runHook(() => useDefinedQuery(priceQuery()).data);
    await component.until(() => pendingResponses.length);
    if (isCached) {
      await sendResponses();
      void priceQuery().invalidate();
    }
    const pendingFetch = priceQuery().fetch({ refetch: 'always' });
    price = 'new';
    change();
    await sendResponses();
    expect(await pendingFetch).toBe('new');
    expect(priceQuery().read()).toBe('new');
    await component.until((value) => value === 'new');
    component.close();
  },
);

test("a part of another query's response does not replace data that has changed since its request", async () => {
  const hasChanged = createChangeDetector();
  priceQuery().fill('first', hasChanged);
  expect(priceQuery().read()).toBe('first');
  await removeQueries(['shopify']);
  priceQuery().fill('old', hasChanged);
  expect(priceQuery().read()).toBeUndefined();
  priceQuery().fill('new', createChangeDetector());
  expect(priceQuery().read()).toBe('new');
});
