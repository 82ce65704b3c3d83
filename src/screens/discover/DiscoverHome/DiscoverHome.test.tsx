import { recordedCalls } from '@platform/vendors/recordedCalls';
import { screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test('a feed failure is sent to the crash reports, with its cause', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop');
  await screen.findByText('HOME');
  await services.intercept({ service: 'engagement', status: 503 });
  openDeepLink('corla://for-you');
  await screen.findAllByText('Retry');
  const cause = expect.objectContaining({ message: 'Request failed with status code 503' });
  const contexts = { exception: { exception: expect.objectContaining({ cause }) } };
  await waitFor(() =>
    expect(recordedCalls).toContainEqual({
      args: [expect.objectContaining({ contexts: expect.objectContaining(contexts) })],
      call: 'captureError',
      module: 'crashReporting',
    }),
  );
});
