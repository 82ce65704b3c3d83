import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { loyaltyDataSourcePromise } from '@/backend/loyalty/loyaltyDataSource';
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

test('saving the preferences changes only the brands that were ticked or unticked there', async () => {
  await openScreen('/shop', 'june');
  await screen.findByText('LOYALTY');
  const source = await loyaltyDataSourcePromise;
  await source.updateFavoriteBrands(['sundayrunner', 'aldra']);
  sendLink('corla://account/my-preferences');
  const find = (name: string) => screen.findByRole('checkbox', { name });
  expect(await find('Sunday Runner')).toBeChecked();
  expect(await find('Moss & Ember')).not.toBeChecked();
  fireEvent.press(await find('Aldra'));
  fireEvent.press(await find('Gentle Atlas'));
  await source.updateFavoriteBrands(['sundayrunner', 'aldra', 'alvane']);

  fireEvent.press(screen.getByText('Update'));
  const brands = ['sundayrunner', 'alvane', 'gentle-atlas-1'];
  await waitFor(async () =>
    expect((await source.getCurrentCustomer()).data).toMatchObject({
      preferredBrands: brands,
      vendors: brands,
    }),
  );
});
