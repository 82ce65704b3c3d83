import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { sendLink } from '@/navigation/testing/page';

const press = async (text: string) => fireEvent.press(await screen.findByText(text));
const type = async (label: string, text: string) =>
  fireEvent.changeText(await screen.findByLabelText(label), text);

test('an address that could not be saved stays in the form, and is saved by the next press', async () => {
  const { getRoute, services, store } = await openScreen('/account/address-book/add-address', 'june');
  await press('Done');
  await screen.findByText('City is required');

  await type('First Name', 'Zoë');
  await type('Last Name', "O'Hara-Smith");
  await type('Street Address', '1 Harbor Way');
  await type('City', 'Oakland');
  await type('ZIP Code', '94607');
  await type('Phone Number', '+15105550117');
  await services.order({ service: 'customerAccount', match: 'customerAddressCreate', status: 400, times: 1 });
  await press('Done');
  await screen.findByText('An error has occurred. Please try again later.');
  expect(screen.getByLabelText('Street Address')).toHaveProp('value', '1 Harbor Way');

  await press('Done');
  await waitFor(() => expect(getRoute()?.name).not.toBe('AddAddress'));
  expect(store.getState().account.addresses.value).toContainEqual(
    expect.objectContaining({ address1: '1 Harbor Way', firstName: 'Zoë', lastName: "O'Hara-Smith" }),
  );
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

test('an address book that could not be read does not pass for an empty one', async () => {
  const { services } = await openScreen('/loyalty', 'june');
  // It is asked twice.
  await services.order({ service: 'customerAccount', match: 'addresses', status: 400, times: 2 });
  sendLink('corla://account/address-book');
  await press('Retry');
  await screen.findByText('Brooklyn, NY 11237');
});
