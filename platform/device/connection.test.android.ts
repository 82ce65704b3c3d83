import { setConnected, startDisconnected } from '@tests/phone/connection';

test('the end of a tunnel counts as a resume, also for an app that was started there', async () => {
  startDisconnected();
  const { watchResume } = await import('@/core/query/resume');
  // The phone needs a moment to answer.
  await new Promise(setImmediate);
  const onResume = jest.fn();
  watchResume(onResume);
  setConnected(true);
  expect(onResume).toHaveBeenCalledTimes(1);

  setConnected(false);
  expect(onResume).toHaveBeenCalledTimes(1);
  setConnected(true);
  expect(onResume).toHaveBeenCalledTimes(2);
});
