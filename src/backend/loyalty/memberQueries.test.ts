import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { runHook } from '@tests/harness/runHook';
import { getTarvikUserAttributes } from '@/screens/discover/feed-config/userAttributes';
import { handOverStore } from '@/state/launch/handOverStore';
import { infiniteDataToData } from '@/state/query';
import { fetchAccount } from '@/state/session/account/fetchAccount';
import { store } from '@/state/store';

let running: Running;
let useVoskOrdersQuery: typeof import('./useVoskOrdersQuery').useVoskOrdersQuery;
let useAchievementMultiQuery: typeof import('./useAchievementMultiQuery').useAchievementMultiQuery;

beforeAll(async () => {
  running = await startServicesForApp();
  handOverStore(store);
  ({ useVoskOrdersQuery } = await import('./useVoskOrdersQuery'));
  ({ useAchievementMultiQuery } = await import('./useAchievementMultiQuery'));
  await signInToApp(running, 'june@corla.test');
  await fetchAccount(store.dispatch);
});
afterAll(() => running.close());

test('orders come newest first, and the feed learns the brands of those read last', async () => {
  const orders = runHook(() => useVoskOrdersQuery({ pageSize: 2 }));
  const list = ({ data }: ReturnType<typeof useVoskOrdersQuery>) =>
    infiniteDataToData(data, (page) => page?.edges?.map(({ node }) => node)) ?? [];
  const first = list(await orders.until(({ data }) => data));
  expect(first).toHaveLength(2);
  const { orderHistoryBrands } = getTarvikUserAttributes();
  expect(orderHistoryBrands).toEqual(expect.arrayContaining([first[0]?.lineItems?.[0]?.vendor]));

  await orders.getCurrent().fetchNextPage();
  const four = list(await orders.until((current) => list(current).length === 4));
  const dates = four.map(({ orderedAt }) => orderedAt ?? '');
  expect(dates).toEqual(dates.toSorted().toReversed());
  expect(getTarvikUserAttributes().orderHistoryBrands).not.toEqual(orderHistoryBrands);
  expect(orders.getCurrent().queryKey).toEqual(['vosk', 'orders', 'pagesize-2']);
  orders.close();
});

test('several achievements come in the order asked for, with a gap for one that is none', async () => {
  const achievementIds = ['achievement__birthday', 'none', 'achievement__first_order'];
  const achievements = runHook(() => useAchievementMultiQuery({ achievementIds }));
  const { data } = await achievements.until((current) => current.data);
  expect(data?.map((achievement) => achievement?.handle)).toEqual([
    'achievement__birthday',
    undefined,
    'achievement__first_order',
  ]);
  achievements.close();

  const nothing = runHook(() => useAchievementMultiQuery({}));
  expect((await nothing.until(({ isSuccess }) => isSuccess)).data).toBeNull();
  nothing.close();
});
