/*
 * Checks that a placeholder's links lead to another screen, and that the greeting goes away on
 * signing out.
 */
import { fireEvent, screen, waitForElementToBeRemoved } from '@testing-library/react-native';
import { openScreen } from '@tests/harness/openScreen';

test('a screen that is still to be built leads on to others', async () => {
  const { getRoute } = await openScreen('/account/details');
  fireEvent.press(await screen.findByText('Address book'));
  await screen.findByText('Saved addresses.');
  // The text alone could come from elsewhere, so the route's name confirms where the press led.
  expect(getRoute()?.name).toBe('AddressBook');
});

test('a member is greeted, and can sign out', async () => {
  await openScreen('/loyalty', 'june');
  await screen.findByText('Hello, June');
  fireEvent.press(screen.getByText('Sign Out'));
  // The greeting must be on screen when this wait begins, which the earlier `findByText` ensures.
  await waitForElementToBeRemoved(() => screen.queryByText('Hello, June'));
});
