import { shareRenewal } from './shareRenewal';

test('a new token that all requests of a screen have had refused is renewed again soon', async () => {
  jest.useFakeTimers();
  const renew = jest.fn(async () => 'token');
  const renewal = shareRenewal(renew, async () => undefined);
  await renewal.renew();
  await Promise.all(Array.from({ length: 6 }, () => renewal.noteFailure(new Error('401'))));
  const again = renewal.renew();
  await jest.advanceTimersByTimeAsync(2000);
  expect(await again).toBe('token');
  expect(renew).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});
