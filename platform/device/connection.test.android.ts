import { setConnected, startDisconnected } from '@tests/phone/connection';

test('what has failed in a tunnel is read again at its end, also by an app that was started there', async () => {
  startDisconnected();
  const { watchResume } = await import('@/core/query/resume');
  // The phone needs a moment to answer.
  await new Promise(setImmediate);
  const readAgain = jest.fn();
  watchResume(readAgain);
  setConnected(true);
  expect(readAgain).toHaveBeenCalledTimes(1);

  setConnected(false);
  expect(readAgain).toHaveBeenCalledTimes(1);
  setConnected(true);
  expect(readAgain).toHaveBeenCalledTimes(2);
});
