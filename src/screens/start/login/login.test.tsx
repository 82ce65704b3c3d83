import { webViewControl } from '@platform/media/webViewControl';
import { recordedCalls } from '@platform/vendors/recordedCalls';
import { walkThroughLogin } from '@services/testing/authorizeCustomer';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import {
  getCustomerAccountSession,
  getPendingLogout,
  getPkceTransaction,
} from '@/commerce/customer-account/storedSession';
import { isCustomerAccountCallbackUrl } from '@/navigation/deepLinks/linkParts';
import { getLoginRefusal } from './LoginPage';

// The app logs why a sign-in has failed, as all do here.
jest.spyOn(console, 'error').mockImplementation();

test('a shopper who closes the login during the sign-in stays a guest', async () => {
  recordedCalls.splice(0);
  const { services, store } = await openScreen('/loyalty');
  await pressButton(/^sign in to/i);
  const page = await waitFor(() => {
    const { address } = Object(recordedCalls.findLast(({ module }) => module === 'webView')?.args[0]);
    expect(address).toContain('authorize');
    return String(address);
  });
  const callbackUrl = await walkThroughLogin(services, page, 'june@corla.test');
  const releaseSignIn = await services.hold({ service: 'identity', match: 'authorization_code', times: 1 });
  await act(async () => void webViewControl.request(callbackUrl));
  await waitFor(async () => {
    const requests = (await services.getReceivedRequests()).map(({ body }) => body);
    expect(requests).toContainEqual(expect.stringContaining('authorization_code'));
  });
  fireEvent.press(screen.getByLabelText('Close Button'));
  await waitFor(async () => expect(await getPkceTransaction()).toBeUndefined());
  await releaseSignIn();
  // The next login will end this session first, or prompt for the account.
  await waitFor(async () => expect(await getPendingLogout()).toBeDefined());
  expect(store.getState().auth.status).toBe('unauthenticated');
  expect(await getCustomerAccountSession()).toBeUndefined();
});

// The message stays for a while, so the sign-in that shows it comes last.
test.each([
  // The shopper has canceled.
  ['error=access_denied', 'open', false],
  // The shopper may have started another sign-in.
  ['code=unknown', 'closed', false],
  ['error=server_error', 'open', true],
])('a sign-in that ends with %s while its page is %s shows an error: %s', async (response, page, isShown) => {
  recordedCalls.splice(0);
  const { settle } = await openScreen('/loyalty');
  await pressButton(/^sign in to/i);
  // Without the script, the website's pages that the login opens would show their own menu.
  const scriptBeforeContent = expect.stringContaining('corla-app');
  await waitFor(() =>
    expect(recordedCalls).toContainEqual(
      expect.objectContaining({
        args: [expect.objectContaining({ scriptBeforeContent })],
        module: 'webView',
      }),
    ),
  );
  await act(async () => {
    webViewControl.request(`shop.1.app://callback?${response}&state=s`);
    if (page === 'closed') fireEvent.press(screen.getByLabelText('Close Button'));
  });
  await settle(500);
  const message = screen.queryByText('An error has occurred. Please try again later.');
  expect(message !== null).toBe(isShown);
});

const request =
  'https://shop.test/authorize?response_type=code&redirect_uri=shop.1.app%3A%2F%2Fcallback&state=s&code_challenge=c';

test.each([
  ['shop.1.app://callback?code=c&state=s', true, undefined],
  ['shop.1.app://callback?state=s&code=c', true, undefined],
  ['shop.1.app://callback?error=access_denied&state=s', false, 'access_denied'],
  ['shop.1.app://callback', false, undefined],
  ['shop.1.app://callbacks?code=c&state=s', false, undefined],
  ['https://shop.test/login?error=unknown_email', false, undefined],
  [request, false, undefined],
])('the login page redirects to %s: signed in %s, refused with %s', (url, isCallback, refusal) => {
  expect([isCustomerAccountCallbackUrl(url), getLoginRefusal(url)]).toEqual([isCallback, refusal]);
});
