import { recorded } from '@platform/recorded';
import { webViewControl } from '@platform/webViewControl';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

test.each([
  // The shopper has cancelled.
  ['access_denied', false],
  ['server_error', true],
])('a sign-in that ends with %s shows an error: %s', async (error, isTold) => {
  recorded.splice(0);
  const { settle } = await openScreen('/loyalty');
  fireEvent.press(await screen.findByRole('button', { name: /^sign in to/i }));
  await waitFor(() => expect(recorded).toContainEqual(expect.objectContaining({ module: 'webView' })));
  await act(async () => void webViewControl.request(`shop.1.app://callback?error=${error}&state=s`));
  await settle(500);
  const message = screen.queryByText('An error has occurred. Please try again later.');
  expect(message !== null).toBe(isTold);
});
