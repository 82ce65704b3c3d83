import { connectApp } from '@services/testing/connectApp';
import { runHook } from '@tests/harness/runHook';
import { useStoreDataQuery } from './storeData';

const services = connectApp();

async function loadStoreData(storeHandle?: string) {
  const query = runHook(() => useStoreDataQuery({ storeHandle }));
  const { data } = await query.until(({ isSuccess }) => isSuccess);
  query.close();
  return data;
}

test("a guest in a store sees the store's content", async () => {
  expect(await loadStoreData()).toBeNull();
  expect(await services.getReceivedRequests()).toHaveLength(0);
  expect(await loadStoreData('harbor-street')).toMatchObject({ id: expect.any(String) });
  expect(await loadStoreData('nowhere')).toBeNull();
});
