import { storeRows } from '@services/vosk/data/stores.data';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press, pressButton } from '@tests/harness/openScreen';
import { refetchStaleData } from '@/core/query/resume';
import { openDeepLink } from '@/navigation/testing/browserWindow';
import { removeQueries } from '@/state/query/removeQueries';

beforeEach(() => jest.spyOn(console, 'error').mockImplementation());

test('early-access offers that failed to load can be retried, for the selected tab', async () => {
  const { services } = await openScreen('/id/earlyAccess', 'june');
  await services.intercept({ service: 'vosk', match: 'EXPIRED', status: 500, times: 1 });
  await press('Expired');
  await press('Retry');
  await screen.findByText('The Linen Edit');
});

test("the times of offers, orders and shipments follow a change of the phone's time zone", async () => {
  const options = Intl.DateTimeFormat().resolvedOptions();
  const resolvedOptions = jest.spyOn(Intl.DateTimeFormat.prototype, 'resolvedOptions');
  resolvedOptions.mockReturnValue({ ...options, timeZone: 'Asia/Tokyo' });
  await openScreen('/id/earlyAccess', 'june');
  await screen.findAllByText(/^Order By .*, 07:00 PM$/);
  resolvedOptions.mockReturnValue({ ...options, timeZone: 'America/Phoenix' });
  await act(refetchStaleData);
  await screen.findAllByText(/^Order By .*, 03:00 AM$/);
  openDeepLink('corla://account/orders');
  fireEvent.press((await screen.findAllByText('View Details'))[1] ?? screen.root);
  await screen.findByText(/7:00am$/);
  await press('Show Shipment Journey');
  await screen.findAllByText(/ 2:00 AM$/);
  resolvedOptions.mockRestore();
});

test('a tab without tier exclusives shows a message', async () => {
  const { services } = await openScreen('/id/exclusiveAccess', 'theo');
  const customerOffers = { edges: [], pageInfo: { endCursor: null, hasNextPage: false } };
  const body = { data: { customerOffers } };
  await services.intercept({ service: 'vosk', match: 'CLAIMED', status: 200, body });
  await press('Redeemed');
  await screen.findByText('There are no tier exclusives here at this time.');
});

const errors = [{ message: 'No', code: 'RECORD_INVALID' }];

test.each([
  ['id/qr', 'query currentCustomer', 'currentCustomer'],
  ['id/linkAccounts', 'query currentCustomer', 'currentCustomer'],
  ['account/friendsAndFamily', 'query specialFeatures', 'specialFeatures'],
  ['account/friendsAndFamily', 'query buddies', 'customerBuddies'],
  ['id/moments', 'query moments', 'moments'],
])('%s offers "Retry" if its data is missing from the response', async (path, match, field) => {
  const { services } = await openScreen(`/${path}`, 'june');
  await screen.findByText('LOYALTY');
  await services.intercept({
    service: 'vosk',
    match,
    status: 200,
    body: { data: { [field]: null }, errors },
  });
  await removeQueries(['vosk']);
  await screen.findByText('Retry');
});

test('a member without a free dessert sees a message and a link to the punch card', async () => {
  const { getRoute } = await openScreen('/id/nibbet/qr', 'june');
  await screen.findByText(/You have no free Nibbet yet/);
  await press('View My Punch Card');
  await waitFor(() => expect(getRoute()?.params).toMatchObject({ initialSection: 'punchCard' }));
});

test('the request to link an account is sent once, and only by the button', async () => {
  const { services } = await openScreen('/id/linkAccounts', 'theo');
  const field = await screen.findByLabelText('name@example.com');
  fireEvent.changeText(field, 'no.one@corla.test');
  fireEvent(field, 'submitEditing');
  fireEvent.changeText(field, 'theo.old');
  await press('Done');
  await screen.findByText('Please enter a valid email address.');
  // Submitting the member's own address would use up the only request.
  fireEvent.changeText(field, ' Theo@Corla.test');
  await press('Done');
  await screen.findByText(/^This is the address of this account/);
  fireEvent.changeText(field, 'theo.old@corla.test');
  await press('Done');
  await screen.findByText(/We are reviewing your request now/);
  const requests = (await services.getReceivedRequests()).filter(({ body }) =>
    body.includes('mergeRequest('),
  );
  expect(requests).toHaveLength(1);
});

test('a link request that is refused without data shows an error', async () => {
  const { services } = await openScreen('/id/linkAccounts', 'theo');
  await services.intercept({
    service: 'vosk',
    match: 'mutation mergeRequest',
    status: 200,
    body: { data: { mergeRequest: null }, errors },
  });
  fireEvent.changeText(await screen.findByLabelText('name@example.com'), 'theo.new@corla.test');
  await press('Done');
  await screen.findByText('An error has occurred. Please try again later.');
});

test.each([
  ['june', '85.0 / 600.0 USD', '515 remaining'],
  ['theo', undefined, undefined],
])('%s sees how much of the discount is left', async (member, used, left) => {
  await openScreen('/account/discountBenefits', member);
  await screen.findByText(/Your discount is applied automatically/);
  if (used && left) await screen.findByText(used);
  expect(screen.queryByText(/remaining/)?.children.join('')).toBe(left);
});

test('pressing the heart removes a product from the favorites', async () => {
  await openScreen('/account/favorites', 'june');
  const name = 'Favorite Button';
  const [, , heart, ...rest] = await screen.findAllByRole('button', { name });
  expect(rest).toHaveLength(1);
  if (heart) fireEvent.press(heart);
  await waitFor(() => expect(heart).not.toBeOnTheScreen());
  expect(screen.getAllByRole('button', { name })).toHaveLength(3);
});

test('a link to an unknown icon opens the list of icons', async () => {
  const { getRoute } = await openScreen('/id/myicons/20151', 'june');
  await waitFor(() => expect(getRoute()?.name).toBe('MyIcons'));
});

test('the default icon is marked as current even if the member also has it as an offer', async () => {
  const { services } = await openScreen('/id/moments', 'june');
  await screen.findByText('Boat Number Nine');
  const offer = { __typename: 'Icon', fileKey: 'corla__original', title: 'The Offered Logo' };
  const customerOffers = {
    edges: [{ cursor: '1', node: { id: '20160', offer } }],
    pageInfo: { endCursor: null, hasNextPage: false },
  };
  await services.intercept({
    service: 'vosk',
    match: 'OfIcon',
    status: 200,
    body: { data: { customerOffers } },
  });
  openDeepLink('corla://id/myicons');
  await screen.findByText('The Offered Logo');
  await screen.findByText('Your Current Home Icon');
});

test.each([
  ['checks in a member at the location', storeRows[0].address, 'About this Moment:'],
  [
    'shows a message to a member who is too far away',
    { latitude: 0, longitude: 0 },
    'Please check in once you are at this place.',
  ],
  ['refers to the settings if the device can’t determine it', undefined, /^Invalid Location/],
])('pressing a moment requests the location, and %s', async (_outcome, coords, text) => {
  let state = 'prompt';
  const getCurrentPosition = (succeed: (position: object) => void, fail: (failure: object) => void) => {
    state = 'granted';
    if (coords) succeed({ coords });
    else fail({ code: 2, message: 'In the basement' });
  };
  Object.assign(navigator, {
    geolocation: { getCurrentPosition },
    permissions: { query: async () => ({ state }) },
  });
  await openScreen('/id/moments', 'theo');
  await pressButton('The Stair with the Squeak');
  await screen.findByText(text);
  expect(screen.queryByText(/developers have been notified/)).toBeNull();
});

test('an offer stays visible when the response for a previous link arrives late', async () => {
  const { services, settle } = await openScreen('/loyalty', 'june');
  const releaseResponse = await services.hold({ service: 'vosk', match: '"20101"', times: 1 });
  openDeepLink('corla://id/offer/20101');
  await waitFor(async () => expect(JSON.stringify(await services.getReceivedRequests())).toContain('20101'));
  openDeepLink('corla://id/offer/20141');
  await screen.findByText('Bring a Friend');
  await releaseResponse();
  await settle(600);
  screen.getByText('Bring a Friend');
});

test('an empty list of favorites shows a message', async () => {
  await openScreen('/account/favorites');
  await screen.findByText('No Products Found');
});
