import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { sendLink } from '@/navigation/testing/page';

test.each([
  ['brands', 'vendor"'],
  ['interests', 'interest"'],
])('%s that could not be read can be read again', async (_name, match) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  await screen.findByText('LOYALTY');
  // The app makes the second attempt by itself.
  await services.order({ service: 'storefront', match, status: 500, times: 2 });
  sendLink('corla://account/my-preferences');
  const retry = await screen.findByText('Retry');
  const count = () => screen.getAllByRole('checkbox').length;
  const others = count();
  fireEvent.press(retry);
  await waitFor(() => expect(count()).toBeGreaterThan(others));
  expect(screen.queryByText('Retry')).toBeNull();
});
