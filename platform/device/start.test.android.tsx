import 'react-native-gesture-handler/jestSetup';
import { connectApp } from '@services/testing/connectApp';
import { configure, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { registeredFonts } from '@tests/phone/contentFonts';
import { marketing } from '@tests/phone/marketing';
import { screenNames } from '@tests/phone/screenReader';
import { AppRegistry } from 'react-native';

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('react-native-reanimated', () => ({
  ...require('react-native-reanimated/mock'),
  configureReanimatedLogger() {},
}));

// Without a cache, the whole app has to be compiled first.
jest.setTimeout(480_000);
configure({ asyncUtilTimeout: 240_000 });

connectApp();
// The app has to use one function of the package's old API.
Object.assign(globalThis, { RNFB_SILENCE_MODULAR_DEPRECATION_WARNINGS: true });

test('the app starts on a phone, and can be used as a guest', async () => {
  require('../../index');
  // The native project starts the app by this name.
  expect(AppRegistry.getAppKeys()).toContain('main');
  const { App }: typeof import('@/shell/App') = require('@/shell/App');
  render(<App />);
  // From here on the app may update without `act`, as on a phone.
  Object.assign(globalThis, { IS_REACT_ACT_ENVIRONMENT: false });
  const guestButton = await screen.findByText('Continue As Guest');
  await waitFor(() => expect(marketing.isStarted).toBe(true));
  expect(marketing.areFormsAllowed).toBe(false);
  fireEvent.press(guestButton);
  await screen.findByText('SHOP');
  await waitFor(() => expect(marketing.areFormsAllowed).toBe(true));
  await waitFor(() => expect(registeredFonts).not.toEqual([]));
  await waitFor(() => expect(screenNames.at(-1)).toBe('HOME'));
});
