import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { lazyScreen } from './lazyScreen';

jest.useFakeTimers();

test('a screen that could not be loaded comes up once it can', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isOnline = false;
  const Screen = lazyScreen(async () => {
    if (!isOnline) throw new Error('Offline.');
    return { default: () => <Text>here</Text> };
  });
  await render(<Screen />);
  await act(() => jest.advanceTimersByTimeAsync(10_000));
  expect(screen.queryByText('here')).toBeNull();
  isOnline = true;
  await act(() => jest.advanceTimersByTimeAsync(3000));
  expect(screen.getByText('here')).toBeVisible();
  log.mockRestore();
});
