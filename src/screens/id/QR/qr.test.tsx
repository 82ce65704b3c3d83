import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press, pressButton } from '@tests/harness/openScreen';
import { voskCustomerQuery } from '@/backend/loyalty/customer/customer';
import { OFFER_DELAY_MS } from './useRedeemCode';

test('points earned at the checkout appear after the member closes their code', async () => {
  const { services } = await openScreen('/loyalty', 'june');
  await pressButton('Click Here to Scan QR Code');
  await screen.findByLabelText('Your QR Code');
  const currentCustomer = { ...voskCustomerQuery().read(), totalLoyaltyPoints: 7777 };
  const body = { data: { currentCustomer } };
  await services.intercept({ service: 'vosk', match: 'query currentCustomer', status: 200, body });
  await pressButton('Go Back Button');
  await screen.findAllByText('7,777');
});

test('an unlocked offer does not open over the member’s own code', async () => {
  const getCurrentPosition = (succeed: (position: object) => void) => succeed({ coords: {} });
  Object.assign(navigator, {
    geolocation: { getCurrentPosition },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
  await openScreen('/id/qr/scan', 'theo');
  const field = await screen.findByLabelText('Manually enter code');
  // Defers opening the offer until the member shows their code, however long the presses take.
  const originalSetTimeout = globalThis.setTimeout;
  let openOffer = () => {};
  const setTimeoutExceptOffer = (run: () => void, ms?: number) => {
    if (ms !== OFFER_DELAY_MS) return originalSetTimeout(run, ms);
    openOffer = run;
  };
  Object.assign(globalThis, { setTimeout: setTimeoutExceptOffer });
  fireEvent.changeText(field, 'SUNDAE');
  fireEvent(field, 'submitEditing');
  const accepted = 'QR validated. Unlocking.';
  await screen.findByText(accepted);
  await pressButton('Scan QR Code');
  await press('My QR Code');
  await screen.findByRole('button', { name: 'My QR Code' });
  Object.assign(globalThis, { setTimeout: originalSetTimeout });
  openOffer();
  const hidden = { includeHiddenElements: true };
  await waitFor(() => expect(screen.queryByText(accepted, hidden)).toBeNull());
  expect(screen.queryByText('Sundae')).toBeNull();
  await pressButton('My QR Code');
  await press('Scan QR Code');
  await screen.findByText('Sundae');
});
