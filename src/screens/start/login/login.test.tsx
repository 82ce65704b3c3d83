import { webViewControl } from '@platform/media/webViewControl';
import { recorded } from '@platform/vendors/recorded';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

// The message stays for a while, so the sign-in that shows it comes last.
test.each([
  // The shopper has cancelled.
  ['error=access_denied', 'open', false],
  // The shopper may have begun another sign-in.
  ['code=unknown', 'closed', false],
  ['error=server_error', 'open', true],
])('a sign-in that ends with %s while its page is %s shows an error: %s', async (answer, page, isTold) => {
  recorded.splice(0);
  const { settle } = await openScreen('/loyalty');
  fireEvent.press(await screen.findByRole('button', { name: /^sign in to/i }));
  // Without the script, the web site's pages that the login leads to would show their own menu.
  const scriptBeforeContent = expect.stringContaining('corla-app');
  await waitFor(() =>
    expect(recorded).toContainEqual(
      expect.objectContaining({
        args: [expect.objectContaining({ scriptBeforeContent })],
        module: 'webView',
      }),
    ),
  );
  await act(async () => {
    webViewControl.request(`shop.1.app://callback?${answer}&state=s`);
    if (page === 'closed') fireEvent.press(screen.getByLabelText('Close Button'));
  });
  await settle(500);
  const message = screen.queryByText('An error has occurred. Please try again later.');
  expect(message !== null).toBe(isTold);
});
