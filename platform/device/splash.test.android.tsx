import { act, render, screen } from '@testing-library/react-native';
import { hide } from 'expo-splash-screen';
import { Text } from 'react-native';
import { lazyScreen } from '@/navigation/lazyScreen';
import { hideSplash } from './splash';

jest.mock('expo-splash-screen', () => ({ hide: jest.fn() }));

test('the splash screen stays until the first screen and its lazy parts have loaded', async () => {
  const Inner = lazyScreen(async () => ({ default: () => <Text>here</Text> }));
  const Outer = lazyScreen(async () => ({ default: () => <Inner /> }));
  const wasRenderedWhenHidden: boolean[] = [];
  jest
    .mocked(hide)
    .mockImplementation(() => void wasRenderedWhenHidden.push(screen.queryByText('here') !== null));
  render(<Outer />);
  hideSplash();
  await screen.findByText('here');
  await act(async () => undefined);
  expect(wasRenderedWhenHidden[0]).toBe(true);
});
