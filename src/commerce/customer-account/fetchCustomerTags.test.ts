import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { queryClient } from '@/core/query/queryClient';
import { store } from '@/state/store';
import { customerTagsQuery, fetchCustomerTags, fetchCustomerTagsOrCached } from './fetchCustomerTags';

const services = connectApp();
afterEach(() => queryClient.clear());

const listKey = ['shopify', 'product-index', 'archive-access'];
const isListStale = () => queryClient.getQueryState(listKey)?.isInvalidated;

test('stale tags are refetched, and product lists too if the tags have changed', async () => {
  await authorizeCustomer(services, 'june@corla.test');
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  await services.intercept({
    service: 'customerAccount',
    match: 'tags',
    status: 200,
    body: { data: { customer: { tags: [] } } },
    times: 2,
  });
  expect(await fetchCustomerTags()).toEqual([]);
  queryClient.setQueryData(listKey, 'partial list');

  await customerTagsQuery().invalidate();
  expect(await fetchCustomerTags()).toEqual([]);
  expect(isListStale()).toBe(false);

  await customerTagsQuery().invalidate();
  expect(await fetchCustomerTags()).toContain('ll-archive-access');
  expect(isListStale()).toBe(true);
});

test('products for everybody are shown while the tags cannot be loaded, and member products after that', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  await authorizeCustomer(services, 'june@corla.test');
  const failure = { service: 'customerAccount', match: 'tags', status: 500 } as const;
  await services.intercept(failure);
  expect(await fetchCustomerTagsOrCached()).toEqual([]);
  queryClient.setQueryData(listKey, 'list without member products');

  await services.reset();
  const tags = await fetchCustomerTagsOrCached();
  expect(tags).toContain('ll-archive-access');
  expect(isListStale()).toBe(true);

  await services.intercept(failure);
  await customerTagsQuery().invalidate();
  expect(await fetchCustomerTagsOrCached()).toEqual(tags);
});
