import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { refetchFailedQueries } from '@/core/query/resume';
import { LoadError } from './LoadError';

jest.useFakeTimers();

jest.mock('@/core/query/resume', () => ({
  ...jest.requireActual('@/core/query/resume'),
  refetchFailedQueries: jest.fn(),
}));

const calls: string[] = [];
const recordCall = (name: string) => async () => void calls.push(name);

beforeEach(() => {
  calls.length = 0;
  jest.mocked(refetchFailedQueries).mockImplementation(recordCall('queries'));
});

const renderError = (props: Parameters<typeof LoadError>[0] = {}) =>
  render(
    <NavigationContainer>
      <LoadError onRetryPress={recordCall('screen')} {...props} />
    </NavigationContainer>,
  );

const getButton = (name: string) => screen.getByRole('button', { name });
const pressRetry = () => act(async () => void fireEvent.press(getButton('Retry')));
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test("a retry reloads the screen's missing data, at most once in 15 seconds", async () => {
  await renderError();
  await pressRetry();
  expect(calls).toEqual(['queries', 'screen']);

  await wait(5000);
  await pressRetry();
  expect(getButton('Retry')).toBeBusy();
  await wait(9900);
  expect(calls).toHaveLength(2);
  await wait(100);
  expect(calls).toHaveLength(4);
  expect(getButton('Retry')).toBeEnabled();
});

test('a failed retry is logged, and can be started again', async () => {
  const consoleError = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const failure = new Error('Signed out');
  await renderError({ onRetryPress: () => Promise.reject(failure) });
  await pressRetry();
  expect(consoleError).toHaveBeenCalledWith(failure);
  expect(getButton('Retry')).toBeEnabled();
  consoleError.mockRestore();
});

test('only the retry button is disabled while the screen reloads', async () => {
  await renderError({ onRetryPress: () => new Promise(() => {}) });
  await pressRetry();
  expect(getButton('Retry')).toBeDisabled();
  expect(getButton('Contact Customer Service')).toBeEnabled();
  expect(getButton('Continue Shopping')).toBeEnabled();
});
