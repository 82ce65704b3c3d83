import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { sendLink } from '@/navigation/testing/page';

const press = async (text: string) => fireEvent.press(await screen.findByText(text));

test('the guide comes once; what runs can be entered, and what is over stands below', async () => {
  const { getRoute } = await openScreen('/drawings', 'june');
  await press('View Drawings');
  await waitFor(() => expect(screen.queryByText('View Drawings')).toBeNull());
  expect(await screen.findAllByText('Entered')).toHaveLength(1);
  const [enter] = await screen.findAllByRole('button', { disabled: false, name: 'Enter' });
  fireEvent.press(enter ?? screen.root);
  await waitFor(() => expect(getRoute()).toMatchObject({ name: 'DrawingsDrawingLaunched' }));
});

test('a winner is told once, and finds the win among the entries', async () => {
  const { getRoute } = await openScreen('/drawings?initialStep=my-drawings', 'june');
  await press('View Drawings');
  await press('My Drawings');
  await screen.findByText('You Won!');
  await press('Shop Corla');
  await waitFor(() => expect(getRoute()?.name).toBe('ShopHome'));
  fireEvent.press(screen.getByText('DRAWINGS'));
  await screen.findByText('Drawings Won');
  expect(screen.queryByText('You Won!')).toBeNull();
});

test('a guest is asked in', async () => {
  await openScreen('/drawings');
  await screen.findByText('Sign In to Enter Drawings');
});

test('a link leads to its list, however often it comes', async () => {
  await openScreen('/drawings?initialStep=live', 'june');
  await press('View Drawings');
  for (const _ of ['once', 'again']) {
    sendLink('corla://app/drawings?initialStep=my-drawings');
    await screen.findByRole('tab', { name: 'My Drawings', selected: true });
    await press('Live');
    await screen.findByRole('tab', { name: 'Live', selected: true });
  }
});
