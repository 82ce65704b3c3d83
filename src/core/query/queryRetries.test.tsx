import { screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { storeVoskTokens } from '@/backend/client/secureItems';
import { getValidCustomerAccountAccessToken, markTokenRefused } from '@/commerce/customer-account/session';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test.each([
  ['/shop/pindex/new-arrivals', 'storefront', 'query productIndex', 'Filter & Sort'],
  ['/drawingsLaunched/402', 'vosk', 'query drawing(', 'Halden Runner Last Light'],
  ['/account/address-book', 'customerAccount', 'FetchSavedAddresses', 'Add A New Address'],
  ['/id/exclusiveContent', 'vosk', 'xclusiveContent', 'How a Clog Is Carved'],
  ['/id/offer/20101', 'vosk', 'query offer(', 'Spring Preview'],
])(
  'a screen retries automatically after a delay if its service is busy: %s',
  async (path, service, match, text) => {
    jest.spyOn(console, 'error').mockImplementation();
    const { services, settle } = await openScreen('/account/details', 'june');
    await services.intercept({ service, match, status: 503, body: {} });
    await openDeepLink(`corla:/${path}`);
    await settle(3000);
    const requests = (await services.getReceivedRequests()).filter(({ body }) => body.includes(match));
    expect(requests.length).toBeLessThanOrEqual(2);
    await services.reset();
    await screen.findByText(text, {}, { timeout: 15_000 });
  },
);

test.each([
  ['is busy', { status: 503, body: {} }],
  ['can’t be reached', { dropsRequest: true }],
])('a screen loads automatically even if the service for its token %s at first', async (_state, failure) => {
  jest.spyOn(console, 'error').mockImplementation();
  jest.spyOn(Math, 'random').mockReturnValue(0.01);
  const { services } = await openScreen('/account/details', 'theo');
  await screen.findByText('Personal Details');
  await services.intercept({ service: 'identity', match: 'grant_type=refresh_token', times: 2, ...failure });
  markTokenRefused((await getValidCustomerAccountAccessToken()) ?? '');
  await storeVoskTokens({});
  await openDeepLink('corla://drawingsLaunched/402');
  await screen.findByText('Oops');
  await screen.findByText('Halden Runner Last Light', {}, { timeout: 20_000 });
});
