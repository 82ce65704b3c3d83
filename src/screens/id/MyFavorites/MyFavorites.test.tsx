import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getCartItems } from '@/state/selectors/cart';

test('a favorite with several sizes is added to the bag only after a size was selected', async () => {
  const { store } = await openScreen('/account/favorites', 'june');
  const [add] = await screen.findAllByRole('button', { name: 'Add to Bag' });
  if (add) fireEvent.press(add);
  await screen.findByText('Select a Size');
  expect(getCartItems(store.getState()) ?? []).toEqual([]);
});

test('a favorite shows "Sold Out" after the shop has refused to add it to the bag', async () => {
  const { services } = await openScreen('/account/favorites', 'june');
  const addButton = await screen.findByHintText('Umber Mug - Ink');
  await services.setValue('stock', { 'umber-mug-ink': 0 });
  fireEvent.press(addButton);
  await screen.findByRole('button', { name: 'Sold Out' });
});
