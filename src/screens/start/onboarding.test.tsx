import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import { openScreen, press } from '@tests/harness/openScreen';

test('the form of a new member stays open until every detail is saved', async () => {
  const { getRoute, services, store } = await openScreen('/', 'new');
  await press('Continue');
  expect(await screen.findAllByText('is required')).toHaveLength(2);
  fireEvent.changeText(screen.getByLabelText('FIRST NAME'), ' Ida ');
  fireEvent.changeText(screen.getByLabelText('LAST NAME'), 'Lindqvist');
  fireEvent.press(screen.getByLabelText('Sign up for the Corla Newsletter to get 50 bonus Loyalty Points.'));

  fireEvent.press(screen.getByLabelText('Sign up for SMS to get 50 bonus Loyalty Points.'));
  fireEvent.changeText(screen.getByLabelText('PHONE NUMBER'), '2025550123');

  await services.order({ service: 'vosk', match: 'SUBSCRIBED', status: 400, times: 1 });
  await press('Continue');
  await screen.findByText('An error has occurred. Please try again later.');

  const refusal = { customer: null, userErrors: [{ field: null, message: 'Not now' }] };
  const body = { data: { customerUpdate: refusal } };
  const names = { service: 'customerAccount', match: 'customerUpdate', times: 1 };
  await services.order({ ...names, status: 200, body });
  await press('Continue');
  await screen.findByText('Not now');
  expect(getRoute()?.name).toBe('CreateAccountGate');
  expect(screen.getByLabelText('LAST NAME')).toHaveProp('value', 'Lindqvist');

  await press('Continue');
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverHome'));
  expect(store.getState().account.data.value).toMatchObject({
    emailAddress: { marketingState: 'SUBSCRIBED' },
    firstName: 'Ida',
    phoneNumber: { phoneNumber: '+12025550123' },
  });
});

test('a new member whose birthday can’t be saved may go on without it', async () => {
  const { getRoute, services } = await openScreen('/', 'new');
  fireEvent.changeText(await screen.findByLabelText('FIRST NAME'), 'Ida');
  fireEvent.changeText(screen.getByLabelText('LAST NAME'), 'Lindqvist');
  const choose = (value: string) =>
    fireEvent(screen.getByLabelText('Birthday'), 'change', {
      target: { validity: { badInput: false, valid: true }, value },
    });
  choose('1990-03-01');
  await services.order({ service: 'vosk', match: '1990-03-01', status: 400 });
  await press('Continue');
  await screen.findByText('An error has occurred. Please try again later.');
  choose('');
  await press('Continue');
  await waitFor(() => expect(getRoute()?.name).toBe('DiscoverHome'));
});

test('a member who has taken the quiz is asked for permissions only, and for each of them once', async () => {
  const { settle } = await openScreen('/', 'june');
  await press('Enable Notifications');
  await press('Enable Location Services');
  await waitFor(() => expect(screen.queryByText('Enable Location Services')).toBeNull());
  await settle(500);
  expect(screen.queryByText('Welcome to Corla.')).toBeNull();
});

test('the quiz sends the answers of all its steps', async () => {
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
    // The sheet's own button stands before the quiz's.
    fireEvent.press(screen.getAllByLabelText('Continue')[0] ?? screen.root);
  }
  await press('Continue');
  fireEvent.press((await screen.findAllByRole('checkbox'))[0] ?? screen.root);
  await press('Finish');
  await waitFor(async () => {
    const sent = (await services.received()).find(({ body }) =>
      body.includes('preferenceQuizzCompleted":true'),
    );
    expect(JSON.parse(sent?.body ?? '{}').variables).toMatchObject({
      input: { clothingLines: ['womenswear'], interests: ['interest__music'], preferredShoesSize: 8.5 },
    });
  });
});
