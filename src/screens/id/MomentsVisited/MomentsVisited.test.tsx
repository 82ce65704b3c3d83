import { fireEvent, screen } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

test('a member sees the moments checked into, and opens one', async () => {
  const { getRoute, settle } = await openScreen('/id/moments-visited', 'june');
  await screen.findByText('Moments Visited');
  fireEvent.press(await screen.findByText('The Stair with the Squeak'));
  await settle();
  expect(getRoute()).toMatchObject({ name: 'MomentDetails', params: { momentId: '101' } });
});

test('a member who was nowhere yet is told so', async () => {
  await openScreen('/id/moments-visited', 'theo');
  await screen.findByText('You have not checked into a moment yet.');
});
