import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press, pressButton } from '@tests/harness/openScreen';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { savedAddressesQuery } from '@/customer/account/addresses';
import { openDeepLink } from '@/navigation/testing/browserWindow';

const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

/**
 * Returns a boolean. If `expect` received an element that is still on the screen, it would print it, which takes longer
 * than the timeout of `waitFor`.
 */
const isShown = (label: string) => screen.queryByLabelText(label) !== null;

async function fillAddress() {
  await type('First Name', 'Zoë');
  await type('Last Name', "O'Hara-Smith");
  await type('Street Address', '1 Harbor Way');
  await type('City', 'Oakland');
  await type('ZIP Code', '94607');
  await type('Phone Number', '+15105550117');
}

test('keeps the input if an address can’t be saved, and saves it on the next press', async () => {
  const { getRoute, services } = await openScreen('/account/address-book/add-address', 'june');
  await press('Done');
  await screen.findByText('City is required');

  await fillAddress();
  const create = { service: 'customerAccount', match: 'customerAddressCreate', times: 1 };
  await services.intercept({ ...create, status: 400 });
  await press('Done');
  await screen.findByText('An error has occurred. Please try again later.');
  expect(screen.getByLabelText('Street Address')).toHaveProp('value', '1 Harbor Way');

  const message = 'Enter a ZIP code of California';
  const userErrors = [{ code: 'INVALID', field: ['address', 'zip'], message }];
  const body = { data: { customerAddressCreate: { customerAddress: null, userErrors } } };
  await services.intercept({ ...create, status: 200, body });
  await press('Done');
  // The error is shown at its field, and not in a toast as well.
  await screen.findByText(message);

  await press('Done');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AddAddress'));
  expect(await savedAddressesQuery().fetch()).toContainEqual(
    expect.objectContaining({ address1: '1 Harbor Way', firstName: 'Zoë', lastName: "O'Hara-Smith" }),
  );
});

test('shows the second address line once the phone has autofilled it', async () => {
  await openScreen('/account/address-book/add-address', 'june');
  const addLineButton = await screen.findByText('+ Apt, Suite or P.O. Box');
  const field = screen.getByLabelText('Apt, Suite or P.O. Box', { includeHiddenElements: true });
  fireEvent.changeText(field, 'Apt 6C');
  expect(addLineButton).not.toBeOnTheScreen();
  expect(screen.getByLabelText('Apt, Suite or P.O. Box')).toHaveProp('value', 'Apt 6C');
});

test('clears the state of a saved address when its country changes', async () => {
  const { getRoute } = await openScreen('/account/address-book', 'june');
  fireEvent.press((await screen.findAllByLabelText('Edit'))[0] ?? screen.root);
  const selectOption = async (label: string, value: string) =>
    fireEvent(await screen.findByLabelText(label), 'change', {
      target: { validity: { valid: true }, value },
    });
  const isSelected = (name: string) => screen.queryByText(name, { includeHiddenElements: true }) !== null;

  await selectOption('Country', 'IT');
  await selectOption('Country', 'US');
  expect(isSelected('New York')).toBe(true);

  // Both countries have a WA.
  await selectOption('State', 'WA');
  await selectOption('Country', 'AU');
  expect(isSelected('Western Australia')).toBe(false);
  await press('Done');
  await screen.findByText('State is required');
  await selectOption('State', 'NSW');
  await press('Done');
  await waitFor(() => expect(getRoute()?.name).toBe('AddressBook'));
  expect(savedAddressesQuery().read()).toContainEqual(
    expect.objectContaining({ countryCode: 'AU', stateCode: 'NSW' }),
  );
});

test('does not save an address twice if the response is lost', async () => {
  const { getRoute, services } = await openScreen('/account/address-book/add-address', 'june');
  await fillAddress();
  await services.intercept({
    service: 'customerAccount',
    match: 'customerAddressCreate',
    dropsResponse: true,
    times: 1,
  });
  // The app loads the addresses to find out whether the new one was saved. These requests fail, too.
  await services.intercept({ service: 'customerAccount', match: 'addresses', dropsRequest: true, times: 8 });
  await press('Done');
  await screen.findByText('There is no answer. Please check your connection and try again.');

  await press('Done');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AddAddress'));
  openDeepLink('corla://account/address-book');
  expect(await screen.findAllByText('1 Harbor Way')).toHaveLength(1);
});

test('SMS sign-up needs a phone number, and removing the number unsubscribes it, even after a failed attempt', async () => {
  const { getRoute, services } = await openScreen('/account/personal-details', 'june');
  const sms = 'Sign up for SMS to get 50 bonus Loyalty Points.';
  fireEvent.press(await screen.findByLabelText(sms));
  await screen.findByText('Phone number is required when SMS sign-up is enabled');
  await type('Phone Number', '2025550123');
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('PersonalDetails'));

  openDeepLink('corla://account/personal-details');
  fireEvent.press(await screen.findByLabelText(sms));
  await type('Phone Number', '');
  await services.intercept({ service: 'vosk', match: 'UNSUBSCRIBED', status: 400, times: 1 });
  await press('Update');
  await screen.findByText('An error has occurred. Please try again later.');
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('PersonalDetails'));
  const consents = (await services.getReceivedRequests()).flatMap(({ body }) =>
    body.includes('smsMarketingConsentState":') ? JSON.parse(body).variables.input : [],
  );
  const optOut = { phoneNumber: '+12025550123', smsMarketingConsentState: 'UNSUBSCRIBED' };
  expect(consents).toEqual([{ ...optOut, smsMarketingConsentState: 'SUBSCRIBED' }, optOut, optOut]);
});

test('the default address can’t be removed, and the app explains why', async () => {
  const { settle } = await openScreen('/account/address-book', 'june');
  fireEvent.press((await screen.findAllByLabelText('Remove'))[0] ?? screen.root);
  await settle(500);
  await pressButton('Remove Address');
  await screen.findByText("The default address can't be deleted before setting another one as default.");
});

/** Saves a personal detail, and reopens the form. */
async function save(text: string, field = 'Phone Number'): Promise<void> {
  await type(field, text);
  await press('Update');
  await waitFor(() => expect(isShown('Phone Number')).toBe(false));
  openDeepLink('corla://account/personal-details');
  await screen.findByLabelText('Phone Number');
}

test('sends only changes, and only once: a phone number with its SMS consent, and a name', async () => {
  const { services } = await openScreen('/account/personal-details', 'june');
  await save('2025550123');
  await save('2025550123');
  fireEvent.press(await screen.findByLabelText('Sign up for SMS to get 50 bonus Loyalty Points.'));
  await save('2025550123');
  await save('2025550124');
  await save('Juno', 'First Name');
  const inputs = (await services.getReceivedRequests()).flatMap(({ body }) =>
    body.includes('customerUpdate(') ? JSON.parse(body).variables.input : [],
  );
  expect(inputs).toEqual([
    { phoneNumber: '+12025550123', smsMarketingConsentState: 'UNSUBSCRIBED' },
    { phoneNumber: '+12025550123', smsMarketingConsentState: 'SUBSCRIBED' },
    { phoneNumber: '+12025550124', smsMarketingConsentState: 'SUBSCRIBED' },
    { firstName: 'Juno' },
  ]);
});

const refusal = { data: { customerUpdate: { userErrors: [{ message: 'Not now.' }] } } };

test.each([
  ['First Name', 'Juno', 'Junia', { service: 'customerAccount', status: 200, body: refusal }],
  ['Phone Number', '2025550123', '2025550124', { service: 'vosk', status: 503, times: 2 }],
])(
  'sends a %s that is reverted after a failure, since the service may have saved the change',
  async (field, first, second, failure) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { services } = await openScreen('/account/personal-details', 'june');
    await save(first, field);
    await services.intercept({ times: 1, ...failure, match: 'customerUpdate(' });
    await type(field, second);
    await press('Update');
    await screen.findAllByText(/Not now|An error has occurred/, {}, { timeout: 5000 });
    await save(first, field);
    const requests = (await services.getReceivedRequests()).filter(({ body }) =>
      body.includes('customerUpdate('),
    );
    const sentValues = requests.map(({ body }) => [first, second].find((text) => body.includes(text)));
    expect(sentValues.slice(-2)).toEqual([second, first]);
  },
);

test('reverting a failed SMS sign-up unsubscribes the number, since the service may have received it', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/account/personal-details', 'june');
  const sms = 'Sign up for SMS to get 50 bonus Loyalty Points.';
  await save('2025550123');
  fireEvent.press(await screen.findByLabelText(sms));
  await services.intercept({ service: 'vosk', match: 'SUBSCRIBED', status: 503, times: 2 });
  await press('Update');
  await screen.findByText('An error has occurred. Please try again later.', {}, { timeout: 5000 });
  fireEvent.press(await screen.findByLabelText(sms));
  await save('2025550123');
  const consents = (await services.getReceivedRequests()).flatMap(({ body }) =>
    body.includes('customerUpdate(') ? JSON.parse(body).variables.input.smsMarketingConsentState : [],
  );
  expect(consents.slice(-2)).toEqual(['SUBSCRIBED', 'UNSUBSCRIBED']);
});

test('disables the birthday field until the member’s record has loaded', async () => {
  await openScreen('/account/personal-details', 'theo');
  await screen.findByLabelText('Birthday');
  act(() => voskCustomerQuery().write(null));
  await waitFor(() => expect(isShown('Birthday')).toBe(false));
});

test('shows the newsletter as on while the e-mail confirmation is pending', async () => {
  const { getRoute, services } = await openScreen('/account/app-settings', 'june');
  await services.setValue('confirmsByMail', true);
  fireEvent.press(await screen.findByLabelText('Newsletter Opt-In'));
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AppSettings'));
  openDeepLink('corla://account/app-settings');
  expect(await screen.findByLabelText('Newsletter Opt-In')).toBeChecked();
});

test('turning the newsletter off after a sign-up without a response unsubscribes the member', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { getRoute, services } = await openScreen('/account/app-settings', 'june');
  const pressSwitch = async () => fireEvent.press(await screen.findByLabelText('Newsletter Opt-In'));
  await pressSwitch();
  await services.intercept({
    service: 'customerAccount',
    match: 'MarketingSubscribe',
    dropsRequest: true,
    times: 2,
  });
  await press('Update');
  await screen.findByText('There is no answer. Please check your connection and try again.');
  await pressSwitch();
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AppSettings'));
  const mutations = (await services.getReceivedRequests()).flatMap(
    ({ body }) => body.match(/Marketing(Uns|S)ubscribe/)?.[0] ?? [],
  );
  expect(mutations.at(-1)).toBe('MarketingUnsubscribe');
});

test('changing an address back after a change without a response sends the previous value', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { getRoute, services } = await openScreen('/account/address-book', 'june');
  fireEvent.press((await screen.findAllByLabelText('Edit'))[0] ?? screen.root);
  await type('City', 'Troy');
  const match = 'customerAddressUpdate';
  await services.intercept({ service: 'customerAccount', match, dropsRequest: true, times: 2 });
  await press('Done');
  await screen.findByText('There is no answer. Please check your connection and try again.');
  await type('City', 'Brooklyn');
  await press('Done');
  await waitFor(() => expect(getRoute()?.name).toBe('AddressBook'));
  const requests = (await services.getReceivedRequests()).filter(({ body }) => body.includes(match));
  expect(JSON.parse(requests.at(-1)?.body ?? '').variables.address).toEqual({ city: 'Brooklyn' });
});

test('the newsletter switch is hidden until the member’s record has loaded', async () => {
  const { store } = await openScreen('/account/app-settings', 'june');
  await screen.findByLabelText('Newsletter Opt-In');
  store.dispatch({ type: 'account/cleared' });
  await waitFor(() => expect(isShown('Newsletter Opt-In')).toBe(false));
});

test('shows an error with a retry if the address book fails to load', async () => {
  const { services } = await openScreen('/loyalty', 'june');
  // The app requests the addresses twice.
  await services.intercept({ service: 'customerAccount', match: 'addresses', status: 400, times: 2 });
  openDeepLink('corla://account/address-book');
  await press('Retry');
  await screen.findByText('Brooklyn, NY 11237');
});
