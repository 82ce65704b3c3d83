import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { requestCustomer, requestCustomerUpdate } from '@/backend/loyalty/customer/customer';
import { openDeepLink } from '@/navigation/testing/browserWindow';

test.each([
  ['brands', 'vendor"'],
  ['interests', 'interest"'],
])('%s that failed to load can be retried', async (_name, match) => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  await screen.findByText('LOYALTY');
  // The app retries once automatically.
  await services.intercept({ service: 'storefront', match, status: 500, times: 2 });
  openDeepLink('corla://account/my-preferences');
  const retry = await screen.findByText('Retry');
  const countCheckboxes = () => screen.getAllByRole('checkbox').length;
  const initialCount = countCheckboxes();
  fireEvent.press(retry);
  await waitFor(() => expect(countCheckboxes()).toBeGreaterThan(initialCount));
  expect(screen.queryByText('Retry')).toBeNull();
});

test('saving the preferences only changes what was edited there, even after a failure', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services } = await openScreen('/shop', 'june');
  await screen.findByText('LOYALTY');
  await requestCustomerUpdate({ preferredBrands: ['sundayrunner', 'aldra'] });
  openDeepLink('corla://account/my-preferences');
  const find = (name: string) => screen.findByRole('checkbox', { name });
  expect(await find('Sunday Runner')).toBeChecked();
  expect(await find('Moss & Ember')).not.toBeChecked();
  fireEvent.press(await find('Aldra'));
  fireEvent.press(await find('Gentle Atlas'));
  fireEvent.press(await find('Music'));
  fireEvent.press(await find('Sports'));
  const body = { errors: [{ message: 'Refused' }] };
  await services.intercept({ service: 'vosk', match: 'customerUpdate(', status: 200, body, times: 1 });
  fireEvent.press(screen.getByText('Update'));
  await screen.findByText('An error has occurred. Please try again later.');
  // The back-end has saved the sports despite the error, and the rest comes from another device.
  await requestCustomerUpdate({
    interests: ['interest__music', 'interest__cars', 'interest__sports'],
    preferredApparelSize: 'XXL',
    preferredBrands: ['sundayrunner', 'aldra', 'alvane'],
  });

  fireEvent.press(await find('Sports'));
  fireEvent.press(screen.getByText('Update'));
  const brands = ['sundayrunner', 'alvane', 'gentle-atlas-1'];
  await waitFor(async () =>
    expect(await requestCustomer()).toMatchObject({
      interests: ['interest__cars'],
      preferredApparelSize: 'XXL',
      preferredBrands: brands,
      vendors: brands,
    }),
  );
});
