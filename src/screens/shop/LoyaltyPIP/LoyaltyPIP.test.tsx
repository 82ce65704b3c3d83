import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test("a members' collection shows the rules of its offer, and a menu of related collections", async () => {
  const { getRoute } = await openScreen('/id/pindex/denim', 'june');
  await screen.findByText('Early Access Rules');
  expect(screen.getByText(/Closes at .* \d+:\d\d [ap]m /)).toBeVisible();
  expect(screen.getAllByText(/^• /)).toHaveLength(3);
  // The offer was found by the collection's id, although the link contains its handle.
  fireEvent.press(await screen.findByRole('menu', { name: 'Denim' }));
  fireEvent.press(await screen.findByRole('menuitem', { name: 'Men' }));
  await waitFor(() => expect(getRoute()?.params).toMatchObject({ categoryId: 'mens-sale' }));
  // The other collection has the same menu.
  await screen.findByRole('menu', { name: 'Men' });
});

test("the title of a members' collection without products opens the carousel of related collections", async () => {
  await openScreen('/id/pindex/postcards?relatedCollectionsHandle=related-sale');
  await screen.findByText('No Products Found');
  fireEvent.press(await screen.findByRole('menu', { name: 'Postcards' }));
  await screen.findByRole('button', { name: 'Mens Sale' });
});

test('a guest sees the collection without rules, with the link’s filters', async () => {
  await openScreen('/id/pindex/new-arrivals?filter.p.vendor=Corla');
  await screen.findByText('Filter & Sort (1)');
  expect(screen.queryByText('Early Access Rules')).toBeNull();
});

test('the editors’ tile before the products is hidden if the filters match no product', async () => {
  await openScreen('/id/pindex/new-arrivals');
  await screen.findByText('Earth Tones');
  fireEvent.press(screen.getByRole('button', { name: 'Filter & Sort' }));
  await pressButton('Price');
  fireEvent.changeText(await screen.findByLabelText('From'), '5000');
  fireEvent.press(screen.getByRole('button', { name: 'Apply' }));
  await screen.findByText('No Products Found');
  expect(screen.queryByText('Earth Tones')).toBeNull();
});

test('a collection that failed to load has no filter bar, which would cover the buttons', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/discover');
  await services.intercept({ service: 'storefront', status: 500 });
  openDeepLink('corla://id/pindex/denim');
  await screen.findByText('Continue Shopping');
  expect(screen.queryByRole('button', { name: 'Filter & Sort' })).toBeNull();
  await services.reset();
  await pressButton('Retry');
  await screen.findByRole('button', { name: 'Filter & Sort' });
});
