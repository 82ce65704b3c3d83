import { signInToApp } from '@services/testing/signInToApp';
import type { Running } from '@services/testing/startServices';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { injectStoreToFetchQuery, queryClient } from '@/state/query';
import { customerTagsQuery, fetchCustomerTags } from './fetchCustomerTags';

let running: Running;
beforeAll(async () => {
  running = await startServicesForApp();
});
afterAll(() => running.close());

test('tags that may have changed are read anew, and the lists of products with them if they have', async () => {
  const list = ['shopify', 'product-index', 'archive-access'];
  const isOutdated = () => queryClient.getQueryState(list)?.isInvalidated;
  await signInToApp(running, 'june@corla.test');
  injectStoreToFetchQuery({ getState: () => ({ auth: { status: 'authenticated' } }) });
  await running.order({
    service: 'customerAccount',
    match: 'tags',
    status: 200,
    body: { data: { customer: { tags: [] } } },
    times: 2,
  });
  expect(await fetchCustomerTags()).toEqual([]);
  queryClient.setQueryData(list, 'seen in part');

  await customerTagsQuery().invalidate();
  expect(await fetchCustomerTags()).toEqual([]);
  expect(isOutdated()).toBe(false);

  await customerTagsQuery().invalidate();
  expect(await fetchCustomerTags()).toContain('ll-archive-access');
  expect(isOutdated()).toBe(true);
});
