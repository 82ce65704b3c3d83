/*
 * Checks that `watchResume` calls back when the connection returns, but not when it is lost.
 */
import { setConnected, startDisconnected } from '@tests/phone/connection';

test('a reconnection counts as a resume, even if the app was started offline', async () => {
  startDisconnected();
  // Imported only now, so that the modules it loads start while the phone is offline.
  const { watchResume } = await import('@/core/query/resume');
  // The phone reports the connection asynchronously.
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
