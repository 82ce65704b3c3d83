import { recordedCalls } from '@platform/vendors/recordedCalls';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { inScreenBoundary } from './ScreenBoundary';

const Stack = createNativeStackNavigator();

const bag = { isBroken: true };

function Bag() {
  if (bag.isBroken) throw new Error('No price.');
  return <Text>Two coats</Text>;
}

test('an error in a screen is contained and reported, and the screen can be retried', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  await render(
    <>
      <NavigationContainer>
        <Stack.Navigator screenLayout={inScreenBoundary}>
          <Stack.Screen component={Bag} name="Bag" />
        </Stack.Navigator>
      </NavigationContainer>
      <Text>HOME</Text>
    </>,
  );
  expect(screen.getByText('HOME')).toBeVisible();
  bag.isBroken = false;
  await act(async () => void fireEvent.press(screen.getByText('Retry')));
  expect(screen.getByText('Two coats')).toBeVisible();
  expect(recordedCalls).toContainEqual(expect.objectContaining({ call: 'captureError' }));
  consoleError.mockRestore();
});
