import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { getCartIsEmpty } from '@/state/selectors/cart';

test('a favorite with several sizes is added to the bag only after a size was selected', async () => {
  const { store } = await openScreen('/account/favorites', 'june');
  const [add] = await screen.findAllByRole('button', { name: 'Add to Bag' });
  if (add) fireEvent.press(add);
  await screen.findByText('Select a Size');
  expect(getCartIsEmpty(store.getState())).toBe(true);
});

test('a favorite that the shop has just refused is shown as sold out', async () => {
  const { services } = await openScreen('/account/favorites', 'june');
  const mug = await screen.findByHintText('Umber Mug - Ink');
  await services.setValue('stock', { 'umber-mug-ink': 0 });
  fireEvent.press(mug);
  await screen.findByRole('button', { name: 'Sold Out' });
});
