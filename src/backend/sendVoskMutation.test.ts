import { delay } from '@/core/utilities/timing';
import { sendVoskMutation } from './sendVoskMutation';

jest.mock('./client/accessToken', () => ({ renewToken: async () => undefined }));
jest.mock('./client/getCoordinates', () => ({
  prefetchLocation: () => jest.requireActual('@/core/utilities/timing').delay(9000),
}));

test('the ten seconds of a press start when the device has found its location', async () => {
  jest.useFakeTimers();
  const change = sendVoskMutation({
    changeKey: 'check-in',
    values: {},
    updateLocation: true,
    send: () => delay(9000).then(() => 'done'),
    readOutcome: async () => undefined,
  });
  await jest.runAllTimersAsync();
  expect(await change).toBe('done');
});
