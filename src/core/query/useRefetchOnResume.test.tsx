import { screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test.each([
  ['account/address-book', 'customerAccount', 'FetchSavedAddresses', 'Add A New Address'],
  ['id/exclusiveContent', 'vosk', 'xclusiveContent', 'How a Clog Is Carved'],
  ['id/offer/20101', 'vosk', 'query offer(', 'Spring Preview'],
])('%s loads automatically after two busy responses', async (path, service, match, text) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  await services.intercept({ service, match, status: 503, times: 2 });
  await openDeepLink(`corla://${path}`);
  await screen.findByText('Oops');
  await screen.findByText(text, {}, { timeout: 20_000 });
});
