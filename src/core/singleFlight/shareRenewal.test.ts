import { AxiosError } from 'axios';
import { ONE_SECOND_IN_MS } from '@/core/constants';
import { shareRenewal } from './shareRenewal';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

test('a new token that all requests of a screen have had refused is renewed again soon', async () => {
  const renew = jest.fn(async () => 'token');
  const renewal = shareRenewal(renew, async () => undefined);
  await renewal.renew();
  await Promise.all(Array.from({ length: 6 }, () => renewal.noteFailure(new Error('401'))));
  const again = renewal.renew();
  await jest.advanceTimersByTimeAsync(2 * ONE_SECOND_IN_MS);
  expect(await again).toBe('token');
  expect(renew).toHaveBeenCalledTimes(2);
});

const lost = new AxiosError('Network Error');

test.each([
  ['without a connection: the next request gets a token', lost, 60, 'token'],
  [
    'without a connection, as the shop’s session tells it',
    new Error('No token.', { cause: lost }),
    60,
    'token',
  ],
  ['of a busy service: it is asked ever more seldom', new Error('503'), 8, undefined],
])('after five minutes %s', async (_case, failure, most, next) => {
  const ask = jest.fn(async () => 'token').mockRejectedValue(failure);
  const { renew } = shareRenewal(ask, async () => undefined);
  for (let request = 0; request < 60; request += 1) {
    renew().catch(() => undefined);
    await jest.advanceTimersByTimeAsync(5 * ONE_SECOND_IN_MS);
  }
  expect(ask.mock.calls.length).toBeLessThanOrEqual(most);
  ask.mockResolvedValue('token');
  const token = renew().catch(() => undefined);
  await jest.advanceTimersByTimeAsync(2 * ONE_SECOND_IN_MS);
  expect(await token).toBe(next);
});
