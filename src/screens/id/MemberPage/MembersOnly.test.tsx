import { act, fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';
import { fetchAccount } from '@/customer/account/fetchAccount';

test.each([
  'account/address-book',
  'account/address-book/edit?addressId=1',
  'account/my-preferences',
  'account/order/8597144',
  'account/order/8597144/returns',
  'account/personal-details',
  'id/nibbet/qr',
])('a guest who follows a link to %s can sign in there', async (path) => {
  await openScreen(`/${path}`);
  await screen.findByText('Join');
});

test('a member whose record failed to load can retry or sign out', async () => {
  jest.spyOn(console, 'error').mockImplementation();
  const { services, store } = await openScreen('/loyalty', 'june');
  await services.intercept({ service: 'customerAccount', status: 500 });
  await act(async () => {
    store.dispatch({ type: 'account/cleared' });
    await fetchAccount();
  });
  await screen.findByText('Retry');
  fireEvent.press(screen.getByText('Sign Out'));
  await screen.findByText('Join');
});
