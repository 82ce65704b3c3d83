import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ScrollView } from './ScrollView';

const isRefreshing = () => screen.queryByTestId('refresh-spinner') !== null;

const pull = () => act(async () => void fireEvent(screen.getByTestId('refresh-control'), 'refresh'));

test('the spinner is visible until the promise has settled and `refreshLoading` is false', async () => {
  let finish = () => {};
  const onRefresh = () => new Promise<void>((resolve) => (finish = resolve));
  const createUi = (refreshLoading?: boolean) => (
    <ScrollView onRefresh={onRefresh} refreshLoading={refreshLoading} />
  );
  await render(createUi());
  await pull();
  expect(isRefreshing()).toBe(true);
  await screen.rerender(createUi(true));
  await act(async () => finish());
  expect(isRefreshing()).toBe(true);
  await screen.rerender(createUi(false));
  expect(isRefreshing()).toBe(false);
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
