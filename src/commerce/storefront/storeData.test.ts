import { connectApp } from '@services/testing/connectApp';
import { storeDataQuery } from './storeData';

const services = connectApp();

test("a guest in a store sees the store's content", async () => {
  expect(await storeDataQuery().fetch()).toBeNull();
  expect(await services.getReceivedRequests()).toHaveLength(0);
  expect(await storeDataQuery('harbor-street').fetch()).toMatchObject({ id: expect.any(String) });
  expect(await storeDataQuery('nowhere').fetch()).toBeNull();
});
