import { storeRows } from '@services/vosk/data/stores.data';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { openScreen, pressButton } from '@tests/harness/openScreen';
import { ONE_MINUTE_IN_MS, ONE_SECOND_IN_MS } from '@/core/constants';
import { refetchStaleData } from '@/core/query/resume';
import { delay } from '@/core/utilities/timing';

test('the loyalty tab links to a member’s orders, rules and lists', async () => {
  const { getRoute } = await openScreen('/loyalty', 'june');
  for (const title of ['Early Access', 'Tier Exclusives', 'End of Season', 'Moments', 'Nibbet Rewards']) {
    await screen.findByRole('header', { name: title });
  }
  await pressButton('Order History');
  await screen.findByRole('header', { name: 'History' });
  const entries = await screen.findAllByRole('button', { name: /Activity$/ });
  expect(entries.map(({ props }) => props['aria-label'] ?? props.accessibilityLabel)).toEqual(
    Array(10).fill(expect.stringMatching(/^(Order Placed|In-Store Purchase) Activity$/)),
  );
  await pressButton('Filter');
  await pressButton('Clear All');
  await pressButton('Apply');
  await screen.findByText(/^You won the drawing for/);

  fireEvent.press(screen.getByRole('tab', { name: 'Loyalty' }));
  await pressButton('Rules');
  await waitFor(() => expect(getRoute()?.params).toMatchObject({ id: expect.stringMatching(/0203$|0223$/) }));
});

test('the end-of-season offers load more when swiped to the end, also after a failure', async () => {
  const { services } = await openScreen('/discover', 'june', { extraOfferCount: 12 });
  fireEvent.press(await screen.findByText('LOYALTY'));
  await screen.findByRole('header', { name: 'End of Season' });
  const findLastOffer = () => screen.queryByLabelText('Last of the Denim', { includeHiddenElements: true });
  await services.intercept({ service: 'vosk', match: 'offersOfCleanOut', status: 500, times: 1 });
  // The carousel loops: the last page comes before the first.
  for (const name of ['Page Left Button', 'Page Right button', 'Page Left Button']) {
    expect(findLastOffer()).toBeNull();
    for (const button of screen.getAllByRole('button', { name })) fireEvent.press(button);
    await act(() => delay(ONE_SECOND_IN_MS));
  }
  await waitFor(() => expect(findLastOffer()).not.toBeNull());
});

test('a moment shows "Check In" when a member who has arrived there returns to the app', async () => {
  const { latitude, longitude } = storeRows[0].address;
  let position = { latitude: latitude + 0.2, longitude };
  Object.assign(navigator, {
    geolocation: {
      getCurrentPosition: (callback: (result: object) => void) => callback({ coords: position }),
    },
    permissions: { query: async () => ({ state: 'granted' }) },
  });
  await openScreen('/loyalty', 'theo');
  const findMoment = () => screen.findByRole('button', { name: 'The Stair with the Squeak' });
  expect(within(await findMoment()).queryByText('Check In')).toBeNull();
  position = { latitude, longitude };
  const { now } = Date;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + 2 * ONE_MINUTE_IN_MS);
  act(refetchStaleData);
  await within(await findMoment()).findByText('Check In');
});

test('a member of the black tier has no rules, but can manage friends and family', async () => {
  await openScreen('/loyalty', 'sam');
  await screen.findByRole('button', { name: 'Manage Friends & Family' });
  await screen.findByText('+350');
  expect(screen.queryByRole('button', { name: 'Rules' })).toBeNull();
});

test('sections that failed to load are hidden until "Retry", while the others are visible', async () => {
  const { services } = await openScreen('/discover', 'june');
  await services.intercept({ service: 'vosk', match: 'initialLoyalty1', status: 500 });
  fireEvent.press(await screen.findByText('LOYALTY'));
  await screen.findByRole('button', { name: 'App Icons' });
  await screen.findByRole('header', { name: 'Achievements' });
  expect(screen.queryByRole('button', { name: 'Tier Exclusives' })).toBeNull();
  expect(screen.queryByRole('header', { name: 'Early Access' })).toBeNull();
  await services.reset();
  await pressButton('Retry');
  await screen.findByRole('header', { name: 'Early Access' });
  expect(screen.queryByRole('button', { name: 'Retry' })).toBeNull();
});
