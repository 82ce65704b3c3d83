import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreen } from './lazyScreen';

jest.useFakeTimers();

const advance = (milliseconds: number) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

test.each<[string, () => Promise<unknown> | undefined]>([
  ['by itself', () => advance(3000)],
  ['when it is asked for', () => act(async () => void fireEvent.press(screen.getByText('Retry')))],
])('a screen whose code failed to load appears %s once it can be loaded', async (_how, wait) => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isOnline = false;
  const Screen = lazyScreen(async () => {
    if (!isOnline) throw new Error('Offline.');
    return { default: () => <Text>here</Text> };
  });
  await render(<Screen />);
  await advance(10_000);
  expect(screen.getByText('Network Error')).toBeVisible();
  isOnline = true;
  await wait();
  expect(screen.getByText('here')).toBeVisible();
  log.mockRestore();
});
