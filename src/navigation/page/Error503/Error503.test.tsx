import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { refetchFailed } from '@/core/query/resume';
import { Error503 } from './Error503';

jest.useFakeTimers();

jest.mock('@/core/query/resume', () => ({
  ...jest.requireActual('@/core/query/resume'),
  refetchFailed: jest.fn(),
}));

const steps: string[] = [];
const note = (step: string) => async () => void steps.push(step);

beforeEach(() => {
  steps.length = 0;
  jest.mocked(refetchFailed).mockImplementation(note('queries'));
});

const createUi = (props: Parameters<typeof Error503>[0] = {}) =>
  render(
    <NavigationContainer>
      <Error503 onRetryPress={note('screen')} {...props} />
    </NavigationContainer>,
  );

const getButton = (name: string) => screen.getByRole('button', { name });
const pressRetry = () => act(async () => void fireEvent.press(getButton('Retry')));
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test("a retry loads the screen's missing data, at most once in 15 seconds", async () => {
  await createUi();
  await pressRetry();
  expect(steps).toEqual(['queries', 'screen']);

  await wait(5000);
  await pressRetry();
  expect(getButton('Retry')).toBeBusy();
  await wait(9900);
  expect(steps).toHaveLength(2);
  await wait(100);
  expect(steps).toHaveLength(4);
  expect(getButton('Retry')).toBeEnabled();
});

test('a failed step ends the retry, which can be started again', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const failure = new Error('Signed out');
  await createUi({ onRetryPress: () => Promise.reject(failure) });
  await pressRetry();
  expect(log).toHaveBeenCalledWith(failure);
  expect(getButton('Retry')).toBeEnabled();
  log.mockRestore();
});

test('only the retry button is disabled while the screen loads again', async () => {
  await createUi({ loading: true });
  expect(getButton('Retry')).toBeDisabled();
  expect(getButton('Contact Customer Service')).toBeEnabled();
  expect(getButton('Continue Shopping')).toBeEnabled();
});
