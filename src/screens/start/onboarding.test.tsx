import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';
import { getCompletedSteps } from '@/screens/start/onboarding/completedSteps';

const newsletter = 'Sign up for the Corla Newsletter to get 50 bonus Loyalty Points.';
const sms = 'Sign up for SMS to get 50 bonus Loyalty Points.';
const partlySaved = 'Some of your details may not have been saved. You can change them in your settings.';

const enterNames = async () => {
  fireEvent.changeText(await screen.findByLabelText('FIRST NAME'), ' Ida ');
  fireEvent.changeText(screen.getByLabelText('LAST NAME'), 'Lindqvist');
};

// Must come first: it loads Home's code. On a busy machine, that could take longer than the ten seconds of a press.
test('a member who has taken the quiz is only asked for permissions, and once for each', async () => {
  const { settle } = await openScreen('/', 'june');
  await press('Enable Notifications');
  await press('Enable Location Services');
  await waitFor(() => expect(screen.queryByText('Enable Location Services')).toBeNull());
  await settle(500);
  expect(screen.queryByText('Welcome to Corla.')).toBeNull();
});

test('the form of a new member stays open until the names are saved', async () => {
  const { getRoute, services, store } = await openScreen('/', 'new');
  await press('Continue');
  expect(await screen.findAllByText('is required')).toHaveLength(2);
  await enterNames();
  fireEvent.press(screen.getByLabelText(newsletter));
  fireEvent.press(screen.getByLabelText(sms));
  await press('Continue');
  await screen.findByText('Please enter a valid phone number to opt in to SMS.');
  fireEvent.changeText(screen.getByLabelText('PHONE NUMBER'), '2025550123');

  const refusal = { customer: null, userErrors: [{ field: null, message: 'Not now' }] };
  const body = { data: { customerUpdate: refusal } };
  const names = { service: 'customerAccount', match: 'customerUpdate', times: 1 };
  await services.intercept({ ...names, status: 200, body });
  await press('Continue');
  await screen.findByText('Not now');
  expect(getRoute()?.name).toBe('CreateAccountGate');
  expect(screen.getByLabelText('LAST NAME')).toHaveProp('value', 'Lindqvist');

  await press('Continue');
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverHome'));
  await waitFor(() =>
    expect(store.getState().account.customer).toMatchObject({
      emailAddress: { marketingState: 'SUBSCRIBED' },
      firstName: 'Ida',
      phoneNumber: { phoneNumber: '+12025550123' },
    }),
  );
});

test('a new member can use the app once the names are saved, and sees a message if other details could not be saved', async () => {
  const { getRoute, services, store } = await openScreen('/', 'new');
  await enterNames();
  fireEvent.press(screen.getByLabelText(newsletter));
  fireEvent.press(screen.getByLabelText(sms));
  fireEvent.changeText(screen.getByLabelText('PHONE NUMBER'), '2025550123');
  await services.intercept({ service: 'vosk', match: '+12025550123', status: 400 });
  await press('Continue');
  await screen.findByText(partlySaved);
  expect(getRoute()?.name).toBe('DiscoverHome');
  const { emailAddress, phoneNumber } = store.getState().account.customer ?? {};
  expect(emailAddress?.marketingState).toBe('SUBSCRIBED');
  expect(phoneNumber ?? null).toBeNull();
});

test('the quiz sends the answers of all its steps, and can be closed if they could not be saved', async () => {
  const { services } = await openScreen('/', 'noor');
  await press('Enable Notifications');
  await press('Enable Location Services');
  await press('Continue');
  fireEvent.press(await screen.findByLabelText('Womens'));
  await press('Continue');
  fireEvent.press(await screen.findByLabelText('Music'));
  await press('Continue');
  for (const [name, size] of [
    ['Tops Select Size', 'M'],
    ['Bottoms Select Size', 'L'],
    ['Footwear Select Size', '8.5'],
  ] as const) {
    fireEvent.press(await screen.findByLabelText(name));
    fireEvent.press(await screen.findByLabelText(size));
    // The sheet's own button comes before the quiz's.
    fireEvent.press(screen.getAllByLabelText('Continue')[0] ?? screen.root);
  }
  await press('Continue');
  fireEvent.press((await screen.findAllByRole('checkbox'))[0] ?? screen.root);
  const save = { service: 'vosk', match: 'preferenceQuizzCompleted":true' };
  await services.intercept({ ...save, status: 400 });
  await press('Finish');
  await press('Finish Later');
  await waitFor(() => expect(screen.queryByText('Finish')).toBeNull());
  expect((await getCompletedSteps()).has('quiz')).toBe(false);
  await waitFor(async () => {
    const sent = (await services.getReceivedRequests()).find(({ body }) => body.includes(save.match));
    expect(JSON.parse(sent?.body ?? '{}').variables).toMatchObject({
      input: { clothingLines: ['womenswear'], interests: ['interest__music'], preferredShoesSize: 8.5 },
    });
  });
});
