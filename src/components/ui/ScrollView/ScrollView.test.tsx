import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from './ScrollView';

jest.useFakeTimers();

const isRefreshing = () => screen.queryByTestId('refresh-spinner') !== null;
const pull = () => act(async () => void fireEvent(screen.getByTestId('refresh-control'), 'refresh'));
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test('pull-to-refresh reloads at most once per interval, with a spinner until the end', async () => {
  let finish = () => {};
  const onRefresh = jest.fn(() => new Promise<void>((resolve) => (finish = resolve)));
  await render(<ScrollView onRefresh={onRefresh} refreshInterval={5000} />);
  await pull();
  expect(isRefreshing()).toBe(true);
  await act(async () => finish());
  expect(isRefreshing()).toBe(false);
  await wait(4900);
  await pull();
  expect(onRefresh).toHaveBeenCalledTimes(1);
  await wait(100);
  await pull();
  expect(onRefresh).toHaveBeenCalledTimes(2);
});

test('by default, every pull reloads', async () => {
  const onRefresh = jest.fn();
  await render(<ScrollView onRefresh={onRefresh} />);
  await pull();
  await pull();
  expect(onRefresh).toHaveBeenCalledTimes(2);
});

test('a failed reload is logged and ends the spinner', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const failure = new Error('Offline');
  await render(<ScrollView onRefresh={() => Promise.reject(failure)} />);
  await pull();
  expect(consoleError).toHaveBeenCalledWith(failure);
  expect(isRefreshing()).toBe(false);
  consoleError.mockRestore();
});

test('there is no pull-to-refresh without `onRefresh`', async () => {
  await render(<ScrollView />);
  expect(screen.queryByTestId('refresh-control')).toBeNull();
});
