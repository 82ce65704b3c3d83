import { authorizeCustomer } from '@services/testing/authorizeCustomer';
import { connectApp } from '@services/testing/connectApp';
import { customerMetafieldsIdentifiers } from '@/commerce/storefront/metafields';
import { queryClient } from '@/core/query/queryClient';
import { store } from '@/state/store';
import * as source from './customerAccount';
import { fetchCustomerTags } from './fetchCustomerTags';
import { clearCustomerAccountSessionState, setCustomerAccountSessionState } from './session';

const services = connectApp();
afterEach(clearCustomerAccountSessionState);

const getRequests = async () =>
  (await services.getReceivedRequests()).filter(({ service }) => service === 'customerAccount');

test('a customer can be read, and can change their name and newsletter subscription', async () => {
  const { accessToken } = await authorizeCustomer(services, 'somebody@corla.test');
  const emptyFields = {
    firstName: null,
    lastName: null,
    displayName: 'somebody@corla.test',
    phoneNumber: null,
  };
  const emailAddress = { emailAddress: 'somebody@corla.test', marketingState: 'NOT_SUBSCRIBED' };
  expect(await source.fetchCustomer()).toEqual({
    customer: { id: expect.stringContaining('gid://'), ...emptyFields, emailAddress },
  });
  const [request] = await getRequests();
  expect(request?.headers).toMatchObject({ authorization: accessToken, accept: 'application/json' });

  await source.customerUpdate({ firstName: 'Some', lastName: 'Body' });
  expect((await source.fetchCustomer()).customer).toMatchObject({
    firstName: 'Some',
    displayName: 'Some Body',
  });
  expect(await source.customerEmailMarketingSubscribe()).toEqual({
    emailAddress: { ...emailAddress, marketingState: 'SUBSCRIBED' },
  });
  expect(await source.customerEmailMarketingUnsubscribe()).toEqual({
    emailAddress: { ...emailAddress, marketingState: 'UNSUBSCRIBED' },
  });
});

test('addresses can be added, changed and removed', async () => {
  await authorizeCustomer(services, 'mover@corla.test');
  const address = {
    address1: '1 Hill Road',
    city: 'Boston',
    zoneCode: 'MA',
    zip: '02108',
    territoryCode: 'US',
  };
  const { customerAddress: first } = await source.customerAddressCreate({ address, defaultAddress: false });
  const { customerAddress: second } = await source.customerAddressCreate({ address, defaultAddress: false });
  const [firstId = '', secondId = ''] = [first?.id, second?.id];
  expect(first).toMatchObject(address);

  await source.customerAddressUpdate({ addressId: secondId, defaultAddress: true });
  await source.customerAddressUpdate({ addressId: secondId, address: { city: 'Salem' } });
  expect(await source.customerAddressDelete({ addressId: firstId })).toEqual({ deletedAddressId: firstId });
  const { customer } = await source.fetchSavedAddresses();
  expect(customer.defaultAddress).toEqual({ id: secondId });
  expect(customer.addresses.nodes).toMatchObject([{ id: secondId, address1: '1 Hill Road', city: 'Salem' }]);

  const before = (await getRequests()).length;
  await expect(source.customerAddressDelete({ addressId: firstId })).rejects.toMatchObject({
    userMessage: "The provided address ID doesn't exist.",
    fields: { addressId: "The provided address ID doesn't exist." },
  });
  expect((await getRequests()).length).toBe(before + 1);
});

test('missing metafields are omitted', async () => {
  await authorizeCustomer(services, 'theo@corla.test');
  expect(await source.fetchCustomerMetafields(customerMetafieldsIdentifiers)).toEqual([
    { namespace: 'corla_trelm', key: 'customer_tiers', value: '["tier__linen"]' },
  ]);
});

test('tags come from the cache, or from the service on request', async () => {
  await authorizeCustomer(services, 'sam@corla.test');
  expect(await fetchCustomerTags()).toBeUndefined();
  store.dispatch({ type: 'auth/statusChanged', status: 'authenticated' });
  const brands = ['corla', 'velvetstatic', 'quietmotor'].map((brand) => `vendor:${brand}`);
  const tags = ['spring-preview', 'spring-preview__purchased', ...brands];
  expect(await fetchCustomerTags()).toEqual(tags);
  expect(await fetchCustomerTags()).toEqual(tags);
  expect(await getRequests()).toHaveLength(1);
  expect(await fetchCustomerTags({ refetch: 'force' })).toEqual(tags);
  expect(await getRequests()).toHaveLength(2);
  queryClient.clear();
});

test('nothing is requested without a session', async () => {
  expect(await source.requestCustomerTags()).toEqual([]);
  expect(await source.fetchCustomerMetafields(customerMetafieldsIdentifiers)).toEqual([]);
  await expect(source.fetchCustomer()).rejects.toMatchObject({
    code: 'AUTH_EXPIRED',
    message: 'No customer account access token available.',
  });
  await expect(source.getOAuthAccessToken()).rejects.toMatchObject({ code: 'AUTH_EXPIRED' });
  expect(await getRequests()).toEqual([]);
});

test.each([
  [401, {}, 'AUTH_EXPIRED', 'Customer Account API request failed: 401'],
  [500, {}, 'CUSTOMER_ACCOUNT_USER_ERROR', 'Customer Account API request failed: 500'],
  [200, { data: null }, 'CUSTOMER_ACCOUNT_USER_ERROR', 'Customer Account API returned empty response.'],
  [
    200,
    { data: {}, errors: null },
    'CUSTOMER_ACCOUNT_USER_ERROR',
    'Customer Account API returned invalid response.',
  ],
  [200, { data: {}, errors: [{ message: 'Refused' }] }, 'CUSTOMER_ACCOUNT_USER_ERROR', 'Refused'],
])('a request is retried once, and then fails: %s %j', async (status, body, code, message) => {
  await authorizeCustomer(services, 'june@corla.test');
  await services.intercept({ service: 'customerAccount', status, body });
  await expect(source.fetchCustomer()).rejects.toMatchObject({ code, message });
  expect(await getRequests()).toHaveLength(2);
});

test('a token that the service has revoked early is renewed once, also for a mutation, which is sent only once', async () => {
  const session = await authorizeCustomer(services, 'mover@corla.test');
  await setCustomerAccountSessionState({ ...session, accessToken: 'revoked' });
  const address = {
    address1: '2 Hill Road',
    city: 'Boston',
    zoneCode: 'MA',
    zip: '02108',
    territoryCode: 'US',
  };
  const { customerAddress } = await source.customerAddressCreate({ address, defaultAddress: false });
  expect(customerAddress).toMatchObject(address);
  const renewals = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('grant_type=refresh_token'),
  );
  expect(renewals).toHaveLength(1);
});

test('a request is retried after a lost connection', async () => {
  await authorizeCustomer(services, 'june@corla.test');
  await services.intercept({ service: 'customerAccount', dropsRequest: true, times: 1 });
  expect((await source.fetchCustomer()).customer.firstName).toBe('June');
});
