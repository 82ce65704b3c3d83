import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { refreshVoskAccessToken } from '@/backend/client/accessToken';
import { getCustomerId } from '@/backend/client/secureItems';
import { invalidateQueries } from '@/state/query/invalidateQueries';
import { Error503 } from './Error503';

jest.useFakeTimers();

// Stand-ins for the back-end, which this test cannot sign in to.
jest.mock('@/backend/client/accessToken', () => ({ refreshVoskAccessToken: jest.fn() }));
jest.mock('@/backend/client/secureItems', () => ({ getCustomerId: jest.fn() }));
jest.mock('@/state/query/invalidateQueries', () => ({ invalidateQueries: jest.fn() }));

const steps: string[] = [];
const note = (step: string) => async () => void steps.push(step);
const token = { accessToken: 'a', expiresAt: '2030', refreshToken: 'r', refreshExpiresAt: '2031' };

beforeEach(() => {
  steps.length = 0;
  jest.mocked(getCustomerId).mockResolvedValue('7');
  jest.mocked(refreshVoskAccessToken).mockImplementation(async () => {
    steps.push('token');
    return token;
  });
  jest.mocked(invalidateQueries).mockImplementation(note('queries'));
});

const draw = (props: Parameters<typeof Error503>[0] = {}) =>
  render(
    <NavigationContainer>
      <Error503 onRetryPress={note('screen')} {...props} />
    </NavigationContainer>,
  );

const getButton = (name: string) => screen.getByRole('button', { name });
const pressRetry = () => act(async () => void fireEvent.press(getButton('Retry')));
const wait = (ms: number) => act(async () => jest.advanceTimersByTime(ms));

test('a retry renews the token, then the data, then the screen, at most once in 15 seconds', async () => {
  await draw();
  await pressRetry();
  expect(steps).toEqual(['token', 'queries', 'screen']);

  await wait(5000);
  await pressRetry();
  expect(getButton('Retry')).toBeBusy();
  await wait(9900);
  expect(steps).toHaveLength(3);
  await wait(100);
  expect(steps).toHaveLength(6);
  expect(getButton('Retry')).toBeEnabled();
});

test("a guest's retry renews no token", async () => {
  jest.mocked(getCustomerId).mockResolvedValue(undefined);
  await draw();
  await pressRetry();
  expect(steps).toEqual(['queries', 'screen']);
});

test('a failed step ends the retry, which can be started again', async () => {
  const log = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const failure = new Error('Signed out');
  jest.mocked(refreshVoskAccessToken).mockRejectedValue(failure);
  await draw();
  await pressRetry();
  expect(steps).toEqual([]);
  expect(log).toHaveBeenCalledWith(failure);
  expect(getButton('Retry')).toBeEnabled();
  log.mockRestore();
});

test('a retry lasts until its first step has ended too', async () => {
  let end = () => {};
  const onRetryStart = () =>
    new Promise<void>((resolve) => {
      end = resolve;
    });
  await draw({ onRetryStart });
  await pressRetry();
  expect(steps).toEqual(['token', 'queries', 'screen']);
  expect(getButton('Retry')).toBeBusy();
  await act(async () => end());
  expect(getButton('Retry')).toBeEnabled();
});

test('only the retry button is disabled while the screen loads again', async () => {
  await draw({ loading: true });
  expect(getButton('Retry')).toBeDisabled();
  expect(getButton('Contact Customer Service')).toBeEnabled();
  expect(getButton('Continue Shopping')).toBeEnabled();
});
