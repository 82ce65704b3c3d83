import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';
import { requestCustomerUpdate } from '@/backend/loyalty/customer/customer';
import * as customerAccount from '@/commerce/customer-account/customerAccount';
import { ONE_MINUTE_IN_MS } from '@/core/constants';
import { fetchAndSyncLocale, getLocale } from '@/core/locale/getLocale';
import { refetchStaleData } from '@/core/query/resume';
import { setStoreFlag } from '@/core/store/flags';
import { savedAddressesQuery } from '@/customer/account/addresses';
import { fetchAccount } from '@/customer/account/fetchAccount';
import { refetchAccount } from '@/customer/account/profile';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { hasMarketingConsent } from '@/records/shop/CustomerAccount';
import { accountErrorSelector, accountSelector } from '@/state/selectors/account';

/*
 * The tests simulate changes on another device: they change the services' data directly, without the app's store.
 */

const sms = 'Sign up for SMS to get 50 bonus Loyalty Points.';
const [oldPhone, newPhone, newestPhone] = ['+12025550101', '+12025550102', '+12025550103'];

const saveContactOnOtherDevice = (phoneNumber: string | null, consent?: 'SUBSCRIBED' | 'UNSUBSCRIBED') =>
  requestCustomerUpdate({ phoneNumber, smsMarketingConsentState: consent });

const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

const { now } = Date;
const advanceTime = (minutes: number) =>
  jest.spyOn(Date, 'now').mockImplementation(() => now() + minutes * ONE_MINUTE_IN_MS);

const returnToAppAfter = async (minutes: number) => {
  advanceTime(minutes);
  await act(async () => refetchStaleData());
};

afterEach(async () => {
  jest.restoreAllMocks();
  await fetchAndSyncLocale();
});

type App = Awaited<ReturnType<typeof openScreen>>;

/** Submits the form. Returns the details that were sent to the back-end. */
async function submit({ getRoute, services }: App) {
  const { length } = await services.getReceivedRequests();
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('PersonalDetails'));
  return (await services.getReceivedRequests())
    .slice(length)
    .flatMap(({ body }) => (body.includes('customerUpdate(') ? JSON.parse(body).variables.input : []));
}

const pressSmsSwitch = async () => fireEvent.press(await screen.findByLabelText(sms));
const typeNewestPhone = () => type('Phone Number', newestPhone);

test.each([
  [
    'an SMS consent is sent with the number saved on the other device',
    undefined,
    newPhone,
    pressSmsSwitch,
    [newPhone, 'SUBSCRIBED'],
  ],
  [
    'an SMS consent withdrawn on the other device does not carry over to a new number',
    'SUBSCRIBED',
    oldPhone,
    typeNewestPhone,
    [newestPhone, 'UNSUBSCRIBED'],
  ],
  [
    'an SMS consent that is still valid carries over to a new number',
    'SUBSCRIBED',
    undefined,
    typeNewestPhone,
    [newestPhone, 'SUBSCRIBED'],
  ],
] as const)('%s', async (_case, before, changed, edit, [phoneNumber, smsMarketingConsentState]) => {
  const app = await openScreen('/account/personal-details', 'june');
  await saveContactOnOtherDevice(oldPhone, before);
  await returnToAppAfter(6);
  await screen.findByDisplayValue('+1 202 555 0101');
  if (changed) await saveContactOnOtherDevice(changed, before && 'UNSUBSCRIBED');
  await edit();
  expect(await submit(app)).toEqual([{ phoneNumber, smsMarketingConsentState }]);
});

test('if the form has no SMS terms, the consent stays valid for the old number, but does not carry over to a new one', async () => {
  const app = await openScreen('/account/personal-details', 'june');
  setStoreFlag('locale', { ...(await getLocale()), smsSender: undefined });
  await saveContactOnOtherDevice(oldPhone, 'SUBSCRIBED');
  await returnToAppAfter(6);
  await screen.findByDisplayValue('+1 202 555 0101');
  await type('First Name', 'Juno');
  expect(await submit(app)).toEqual([{ firstName: 'Juno' }]);
  openDeepLink('corla://account/personal-details');
  await typeNewestPhone();
  expect(await submit(app)).toEqual([{ phoneNumber: newestPhone, smsMarketingConsentState: 'UNSUBSCRIBED' }]);
});

test('signing up for SMS messages requires a number if another device has removed it', async () => {
  const { getRoute } = await openScreen('/account/personal-details', 'june');
  await saveContactOnOtherDevice(oldPhone);
  await returnToAppAfter(6);
  await screen.findByDisplayValue('+1 202 555 0101');
  await saveContactOnOtherDevice(null);
  await pressSmsSwitch();
  await press('Update');
  await screen.findByText('Phone number is required when SMS sign-up is enabled');
  expect(getRoute()?.name).toBe('PersonalDetails');
});

test('removing a phone number removes it from the account, too', async () => {
  const app = await openScreen('/account/personal-details', 'june');
  await typeNewestPhone();
  await submit(app);
  openDeepLink('corla://account/personal-details');
  await type('Phone Number', '');
  expect(await submit(app)).toEqual([{ phoneNumber: null }]);
  advanceTime(2);
  await refetchAccount();
  expect(accountSelector(app.store.getState())).toMatchObject({ phoneNumber: null });
});

test('shows a new SMS consent until the account is up to date, and then the account’s state', async () => {
  const app = await openScreen('/account/personal-details', 'june');
  await typeNewestPhone();
  await pressSmsSwitch();
  await submit(app);
  await saveContactOnOtherDevice(newestPhone, 'UNSUBSCRIBED');
  const isSubscribed = async () => {
    await refetchAccount();
    return hasMarketingConsent(accountSelector(app.store.getState())?.phoneNumber);
  };
  expect(await isSubscribed()).toBe(true);
  advanceTime(2);
  expect(await isSubscribed()).toBe(false);
});

test('shows changes from other devices after five minutes in the background, and keeps the input', async () => {
  const { services } = await openScreen('/account/personal-details', 'june');
  await type('Last Name', 'Typed');
  await customerAccount.customerUpdate({ firstName: 'Juno', lastName: 'Okoro' });
  const { length } = await services.getReceivedRequests();
  await returnToAppAfter(4);
  await returnToAppAfter(6);
  await screen.findByDisplayValue('Juno');
  expect(screen.getByLabelText('Last Name')).toHaveProp('value', 'Typed');
  const requests = (await services.getReceivedRequests())
    .slice(length)
    .filter(({ body }) => body.includes('FetchCustomer {'));
  expect(requests).toHaveLength(1);
});

test('does not request the account again each time the app is opened while the shop is busy', async () => {
  const { services, settle } = await openScreen('/account/personal-details', 'june');
  const { length } = await services.getReceivedRequests();
  jest.spyOn(console, 'error').mockImplementation();
  await services.intercept({ service: 'customerAccount', match: 'FetchCustomer {', status: 503 });
  const countRequests = async () =>
    (await services.getReceivedRequests())
      .slice(length)
      .filter(({ body }) => body.includes('FetchCustomer {')).length;
  await returnToAppAfter(6);
  // The HTTP client retries it once.
  await waitFor(async () => expect(await countRequests()).toBe(2), { timeout: 5000 });
  await settle();
  act(refetchStaleData);
  await settle();
  expect(await countRequests()).toBe(2);
});

test('retries a failed account request after a delay, not as soon as the app is reopened', async () => {
  const { services, settle, store } = await openScreen('/shop', 'june');
  jest.spyOn(console, 'error').mockImplementation();
  await services.intercept({ service: 'customerAccount', match: 'FetchCustomer {', status: 503 });
  await fetchAccount();
  const failedAt = performance.now();
  await settle();
  await services.reset();
  act(refetchStaleData);
  await waitFor(() => expect(accountErrorSelector(store.getState())).toBeUndefined(), { timeout: 15_000 });
  expect(performance.now() - failedAt).toBeGreaterThan(4000);
});

test('a new member whose names were saved on another device reaches Home after returning to the app', async () => {
  const { getRoute } = await openScreen('/', 'new');
  await screen.findByLabelText('FIRST NAME');
  await customerAccount.customerUpdate({ firstName: 'Ida', lastName: 'Lindqvist' });
  act(refetchStaleData);
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverHome'));
});

test('a new member’s switches show their subscriptions from the web shop', async () => {
  await openScreen('/', 'new');
  await screen.findByLabelText('FIRST NAME');
  await customerAccount.customerEmailMarketingSubscribe();
  await saveContactOnOtherDevice(oldPhone, 'SUBSCRIBED');
  await act(() => refetchAccount());
  const switches = screen.getAllByRole('switch');
  expect(switches).toHaveLength(2);
  for (const control of switches) expect(control).toBeChecked();
});

const openFirstAddress = async () =>
  fireEvent.press((await screen.findAllByLabelText('Edit'))[0] ?? screen.root);

test('keeps changes from another device when an address is corrected', async () => {
  const { getRoute, services } = await openScreen('/account/address-book', 'june');
  await openFirstAddress();
  await screen.findByDisplayValue('418 Linden Street');
  const { addresses } = (await customerAccount.fetchSavedAddresses()).customer;
  const [home, office] = addresses.nodes.map(({ id }) => id);
  if (!home || !office) throw new Error('June has two addresses.');
  await customerAccount.customerAddressUpdate({ addressId: home, address: { address1: '5 Elm Street' } });
  await customerAccount.customerAddressUpdate({ addressId: office, defaultAddress: true });
  await type('ZIP Code', '11238');
  // The response is lost, but the address book shows that the change was made.
  await services.intercept({
    service: 'customerAccount',
    match: 'customerAddressUpdate',
    times: 2,
    dropsResponse: true,
  });
  await press('Done');
  await waitFor(() => expect(getRoute()?.name).toBe('AddressBook'));
  expect(savedAddressesQuery().read()).toEqual([
    expect.objectContaining({
      address1: '5 Elm Street',
      city: 'Brooklyn',
      postalCode: '11238',
      preferred: false,
    }),
    expect.objectContaining({ preferred: true }),
  ]);
});

test('a link can open an address that is newer than the cached address book', async () => {
  await openScreen('/account/address-book', 'june');
  await screen.findAllByLabelText('Edit');
  const { customerAddress } = await customerAccount.customerAddressCreate({
    address: { address1: '7 New Road', city: 'Boston', territoryCode: 'US', zip: '02108', zoneCode: 'MA' },
    defaultAddress: false,
  });
  openDeepLink(
    `corla://account/address-book/edit?addressId=${encodeURIComponent(customerAddress?.id ?? '')}`,
  );
  await screen.findByDisplayValue('7 New Road');
});

test.each([
  ['saved', () => press('Done')],
  ['refetched', () => returnToAppAfter(6)],
])('returns to the address book if a deleted address is %s', async (_how, trigger) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { getRoute } = await openScreen('/account/address-book', 'theo');
  await openFirstAddress();
  await type('City', 'Ottawa');
  const [address] = (await customerAccount.fetchSavedAddresses()).customer.addresses.nodes;
  await customerAccount.customerAddressDelete({ addressId: address?.id ?? '' });
  await trigger();
  await screen.findByText('This address is no longer in your address book.');
  await waitFor(() => expect(getRoute()?.name).toBe('AddressBook'));
  expect(screen.queryByText('51 Queen Street West')).toBeNull();
});
