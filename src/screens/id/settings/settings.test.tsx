import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

const press = async (text: string) => fireEvent.press(await screen.findByText(text));

test('a member sees what is open to them, finds the orders among the activities, and signs out', async () => {
  const { getRoute } = await openScreen('/loyalty?idTab=settings', 'june');
  await screen.findByText('Manage Friends & Family');
  expect(screen.queryByText(/Specified Commercial Transactions/)).toBeNull();
  await press('Orders');
  await waitFor(() => expect(screen.getByRole('tab', { name: 'History' })).toBeSelected());
  expect(getRoute()?.name).toBe('AccountHome');

  await press('Settings');
  await press('Sign Out');
  await screen.findByText('Join');
});
