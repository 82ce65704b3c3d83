import 'react-native-gesture-handler/jestSetup';
import { startServicesForApp } from '@services/testing/startServicesForApp';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { AppRegistry } from 'react-native';
import '../index';
import { App } from '@/state/App';

jest.mock('react-native-worklets', () => require('react-native-worklets/lib/module/mock'));
jest.mock('react-native-reanimated', () => require('react-native-reanimated/mock'));

test('the app comes up', async () => {
  const services = await startServicesForApp();
  expect(AppRegistry.getAppKeys()).toContain('main');
  render(<App />);
  fireEvent.press(await screen.findByText('Continue As Guest'));
  await act(() => new Promise((resolve) => void setTimeout(resolve, 3000)));
  screen.debug();
  await services.close();
});
