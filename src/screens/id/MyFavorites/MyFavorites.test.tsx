import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getCartIsEmpty } from '@/state/selectors/cart';

test('a favourite with several sizes goes into the bag only once one was chosen', async () => {
  const { store } = await openScreen('/account/favorites', 'june');
  const [add] = await screen.findAllByRole('button', { name: 'Add to Bag' });
  if (add) fireEvent.press(add);
  await screen.findByText('Select a Size');
  expect(getCartIsEmpty(store.getState())).toBe(true);
});
