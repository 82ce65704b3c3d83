import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { sendLink } from '@/navigation/testing/page';
import { accountActions } from '@/state/slices/accountActions';

const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

/** To print an element that should be gone takes longer than the app has to take it away. */
const isShown = (label: string) => screen.queryByLabelText(label) !== null;

async function fillAddress() {
  await type('First Name', 'Zoë');
  await type('Last Name', "O'Hara-Smith");
  await type('Street Address', '1 Harbor Way');
  await type('City', 'Oakland');
  await type('ZIP Code', '94607');
  await type('Phone Number', '+15105550117');
}

test('an address that could not be saved stays in the form, and is saved by the next press', async () => {
  const { getRoute, services, store } = await openScreen('/account/address-book/add-address', 'june');
  await press('Done');
  await screen.findByText('City is required');

  await fillAddress();
  const create = { service: 'customerAccount', match: 'customerAddressCreate', times: 1 };
  await services.order({ ...create, status: 400 });
  await press('Done');
  await screen.findByText('An error has occurred. Please try again later.');
  expect(screen.getByLabelText('Street Address')).toHaveProp('value', '1 Harbor Way');

  const message = 'Enter a ZIP code of California';
  const userErrors = [{ code: 'INVALID', field: ['address', 'zip'], message }];
  const body = { data: { customerAddressCreate: { customerAddress: null, userErrors } } };
  await services.order({ ...create, status: 200, body });
  await press('Done');
  // At its field, and nowhere else.
  await screen.findByText(message);

  await press('Done');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AddAddress'));
  expect(store.getState().account.addresses.value).toContainEqual(
    expect.objectContaining({ address1: '1 Harbor Way', firstName: 'Zoë', lastName: "O'Hara-Smith" }),
  );
});

test('who loses the connection hears so, and saves no address twice', async () => {
  const { getRoute, services } = await openScreen('/account/address-book/add-address', 'june');
  await fillAddress();
  await services.order({ service: 'customerAccount', match: 'customerAddressCreate', lose: true, times: 1 });
  // For as long as the app asks what became of it.
  await services.order({ service: 'customerAccount', match: 'addresses', drop: true, times: 8 });
  await press('Done');
  await screen.findByText('There is no answer. Please check your connection and try again.');

  await press('Done');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AddAddress'));
  sendLink('corla://account/address-book');
  expect(await screen.findAllByText('1 Harbor Way')).toHaveLength(1);
});

test('a phone number is asked for with messages to it; who takes it away gets no more, though the first try fails', async () => {
  const { getRoute, services } = await openScreen('/account/personal-details', 'june');
  const sms = 'Sign up for SMS to get 50 bonus Loyalty Points.';
  fireEvent.press(await screen.findByLabelText(sms));
  await screen.findByText('Phone number is required when SMS sign-up is enabled');
  await type('Phone Number', '2025550123');
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('PersonalDetails'));

  sendLink('corla://account/personal-details');
  fireEvent.press(await screen.findByLabelText(sms));
  await type('Phone Number', '');
  await services.order({ service: 'vosk', match: 'UNSUBSCRIBED', status: 400, times: 1 });
  await press('Update');
  await screen.findByText('An error has occurred. Please try again later.');
  await press('Update');
  await waitFor(() => expect(getRoute()?.name).not.toBe('PersonalDetails'));
  const consents = (await services.received()).flatMap(({ body }) =>
    body.includes('smsMarketingConsentState":') ? JSON.parse(body).variables.input : [],
  );
  const optOut = { phoneNumber: '+12025550123', smsMarketingConsentState: 'UNSUBSCRIBED' };
  expect(consents).toEqual([{ ...optOut, smsMarketingConsentState: 'SUBSCRIBED' }, optOut, optOut]);
});

test('the default address says why it stays', async () => {
  const { settle } = await openScreen('/account/address-book', 'june');
  fireEvent.press((await screen.findAllByLabelText('Remove'))[0] ?? screen.root);
  await settle(500);
  fireEvent.press(await screen.findByRole('button', { name: 'Remove Address' }));
  await screen.findByText("The default address can't be deleted before setting another one as default.");
});

test('a new number is sent, with the consent that stands beside it, and only once', async () => {
  const { services } = await openScreen('/account/personal-details', 'june');
  /** Leaves the form open for the next step. */
  const save = async (phone: string) => {
    await type('Phone Number', phone);
    await press('Update');
    await waitFor(() => expect(isShown('Phone Number')).toBe(false));
    sendLink('corla://account/personal-details');
    await screen.findByLabelText('Phone Number');
  };
  await save('2025550123');
  await save('2025550123');
  fireEvent.press(await screen.findByLabelText('Sign up for SMS to get 50 bonus Loyalty Points.'));
  await save('2025550123');
  await save('2025550124');
  const sent = (await services.received()).flatMap(({ body }) =>
    body.includes('phoneNumber":') && body.includes('customerUpdate') ? JSON.parse(body).variables.input : [],
  );
  expect(sent).toEqual([
    { phoneNumber: '+12025550123' },
    { phoneNumber: '+12025550123', smsMarketingConsentState: 'SUBSCRIBED' },
    { phoneNumber: '+12025550124', smsMarketingConsentState: 'SUBSCRIBED' },
  ]);
});

test('no switch tells of the newsletter before the member’s record does', async () => {
  const { store } = await openScreen('/account/app-settings', 'june');
  await screen.findByLabelText('Newsletter Opt-In');
  store.dispatch({ type: accountActions.clearData });
  await waitFor(() => expect(isShown('Newsletter Opt-In')).toBe(false));
});

test('an address book that could not be read does not pass for an empty one', async () => {
  const { services } = await openScreen('/loyalty', 'june');
  // It is asked twice.
  await services.order({ service: 'customerAccount', match: 'addresses', status: 400, times: 2 });
  sendLink('corla://account/address-book');
  await press('Retry');
  await screen.findByText('Brooklyn, NY 11237');
});
