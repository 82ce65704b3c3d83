import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { fetchVoskCustomer } from '@/backend/loyalty/customer/customer';
import { selectedLoyaltyCardHandleService } from '@/backend/loyalty/selectedLoyaltyCard';
import { loyaltyTiersQuery } from '@/backend/loyalty/tiers/queries';
import { getTierColors } from '@/backend/loyalty/tiers/tierStyle';
import { queryClient } from '@/core/query/queryClient';
import { AsyncStorageKeys } from '@/core/storage/keys';
import { getStorageValue, setStorageValue } from '@/core/storage/storage';
import { logout } from '@/customer/signOut/logout';
import { openDeepLink } from '@/navigation/testing/browserWindow';

const readStoredSelection = () => getStorageValue(AsyncStorageKeys.LoyaltyCardSelection);

test('the card flips to a newly selected design, and signing out resets it', async () => {
  await openScreen('/loyalty', 'june');
  const member = await fetchVoskCustomer();
  const year = new Date(member?.loyaltyProgramEnrolledAt ?? '').getFullYear();
  await screen.findAllByText(`Member Since ${year}`);
  await waitFor(async () => expect(await readStoredSelection()).toContain('tier__ember'));

  await pressButton('Select Your Loyalty Card');
  await waitFor(() => expect(screen.queryAllByRole('radio').length).toBe(5));
  const [newest] = screen.getAllByRole('radio');
  if (newest) fireEvent.press(newest);
  await pressButton('Confirm');
  await waitFor(async () => expect(await readStoredSelection()).toContain('cards/night.jpg'));
  expect(selectedLoyaltyCardHandleService.getState().hexColor).toBe('#1E2233');

  await logout();
  await screen.findByText('Join');
  expect(await readStoredSelection()).toBeUndefined();
});

test('the app uses the colors of the tier until the member has confirmed a card', async () => {
  const stored = { handle: 'tier__ember', hexColor: '#123456' };
  const getTierColor = () =>
    getTierColors(selectedLoyaltyCardHandleService.getState(), { id: '', handle: '', hex_color: 'tier' }, '')
      .tierColor;
  await setStorageValue(AsyncStorageKeys.LoyaltyCardSelection, { selectedCard: stored });
  await openScreen('/loyalty', 'june');
  await waitFor(async () => expect(await readStoredSelection()).toContain('"isDefault":true'));
  expect(selectedLoyaltyCardHandleService.getState()).toMatchObject(stored);
  expect(getTierColor()).toBe('tier');

  await pressButton('Select Your Loyalty Card');
  await screen.findByRole('radio', { checked: true });
  await pressButton('Confirm');
  await waitFor(async () => expect(await readStoredSelection()).toContain('"isDefault":false'));
  expect(getTierColor()).toMatch(/^#/);
});

test('a member who has never selected a design gets the one of their new tier', async () => {
  const selectedCard = {
    handle: 'tier__linen',
    backgroundUrl: 'https://corla.test/linen.jpg',
    isDefault: true,
  };
  await setStorageValue(AsyncStorageKeys.LoyaltyCardSelection, { selectedCard });
  await openScreen('/loyalty', 'june');
  await waitFor(async () => expect(await readStoredSelection()).toContain('tier__ember'));
});

test('marks the current design in the selection once it has loaded', async () => {
  const { services } = await openScreen('/shop', 'june');
  await screen.findByText('LOYALTY');
  const releaseResponse = await services.hold({ service: 'customerAccount', match: 'metafields' });
  queryClient.removeQueries({ queryKey: ['shopify', 'customer-metafields'] });
  openDeepLink('corla://loyalty');
  await pressButton('Select Your Loyalty Card');
  await screen.findAllByRole('radio');
  expect(screen.queryByRole('radio', { checked: true })).toBeNull();
  await releaseResponse();
  await screen.findByRole('radio', { checked: true });
});

test('the points until the next tier have their place before the tiers have loaded', async () => {
  const { services } = await openScreen('/shop', 'aiko');
  await screen.findByText('LOYALTY');
  const releaseResponse = await services.hold({ service: 'storefront', match: 'tier"' });
  queryClient.removeQueries({ queryKey: loyaltyTiersQuery().queryKey });
  openDeepLink('corla://loyalty');
  await screen.findByText('+ 60 Pending');
  screen.getByText('—');
  await releaseResponse();
  await screen.findByText('2,885');
});

test('a press on the card’s code opens the member’s code, not the selection of designs', async () => {
  const { getRoute } = await openScreen('/loyalty', 'theo');
  await pressButton('Click Here to Scan QR Code');
  await waitFor(() => expect(getRoute()?.name).toBe('QR'));
  expect(screen.queryByText('Select Your Loyalty Card')).toBeNull();
});

test('pending points are explained, until a link opens another screen', async () => {
  await openScreen('/loyalty', 'aiko');
  await screen.findByText('+ 60 Pending');
  await screen.findByText('2,885');
  await pressButton('Pending Points');
  await screen.findByText('Understanding');
  openDeepLink('corla://id/qr');
  await waitFor(() => expect(screen.queryByText('Understanding')).toBeNull());
});
