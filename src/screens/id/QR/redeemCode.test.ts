import { connectApp } from '@services/testing/connectApp';
import { signInToApp } from '@services/testing/signInToApp';
import { runHook } from '@tests/harness/runHook';
import { handOverStore } from '@/app/launch/handOverStore';
import { queryClient } from '@/core/query/queryClient';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { useDefinedPages } from '@/state/query/definePagedQuery';
import { getNodes, infiniteDataToData } from '@/state/query/infiniteDataToData';
import { store } from '@/state/store';
import { redeemCode } from './redeemCode';

const running = connectApp();

test('the list with a newly unlocked icon is read again, but not before the back-end shows the change', async () => {
  handOverStore(store);
  await signInToApp(running, 'theo@corla.test');
  await fetchAccount(store.dispatch);
  const { iconsQuery } = await import('@/backend/loyalty/queries/offers');
  const list = runHook(() => useDefinedPages(iconsQuery()));
  await list.until(({ data }) => data);

  const { offer } = await redeemCode(store.dispatch, 'SUNDAE');
  expect(queryClient.isFetching({ queryKey: iconsQuery().queryKey })).toBe(0);
  await list.until(({ data }) => infiniteDataToData(data, getNodes)?.some(({ id }) => id === offer?.id));
  list.close();
});
