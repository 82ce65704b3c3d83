import { screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

test.each([
  'account/address-book',
  'account/address-book/edit?addressId=1',
  'account/my-preferences',
  'account/order/8597144',
  'account/order/8597144/returns',
  'account/personal-details',
  'id/nibbet/qr',
])('a guest whom a link leads to %s can sign in there', async (path) => {
  await openScreen(`/${path}`);
  await screen.findByText('Join');
});
