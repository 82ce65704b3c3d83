import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';

test('a link to a submenu opens the shop’s main menu instead', async () => {
  const app = await openScreen('/shop/category/mens-footwear');
  await screen.findByRole('tab', { name: 'New' });
  expect(app.getRoute()?.name).toBe('ShopHome');
});

test('a submenu shows its entries and has a back button', async () => {
  const app = await openScreen('/shop');
  fireEvent.press(await screen.findByRole('tab', { name: 'Men' }));
  await pressButton('Clothing');
  await screen.findByRole('header', { name: 'Clothing' });
  expect(screen.getByRole('button', { name: 'Knitwear' })).toBeVisible();
  // The entries below all tabs of the shop are not repeated here.
  expect(screen.queryByRole('button', { name: 'Gift Cards' })).toBeNull();
  fireEvent.press(screen.getByLabelText('Go Back Button'));
  await waitFor(() => expect(app.getRoute()?.name).toBe('ShopHome'));
});
