/*
 * Opens the settings as the test member `june` and follows them through filtering, the orders link
 * and signing out.
 */
import { screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';

test('the settings show only links that apply to a member, open the orders in the history, and sign out', async () => {
  const { getRoute } = await openScreen('/loyalty?idTab=settings', 'june');
  // Waiting for this row first proves that the links are drawn; otherwise the absence checked next
  // could pass on an empty screen.
  await screen.findByText('Manage Friends & Family');
  expect(screen.queryByText(/Specified Commercial Transactions/)).toBeNull();
  await press('Orders');
  await waitFor(() => expect(screen.getByRole('tab', { name: 'History' })).toBeSelected());
  // Still the same route: the tab changed and nothing was pushed.
  expect(getRoute()?.name).toBe('AccountHome');

  await press('Settings');
  await press('Sign Out');
  await screen.findByText('Join');
});
