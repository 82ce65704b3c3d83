/*
 * Checks the Android monitoring by the consent, recording state and request URLs that the tests'
 * `monitoring` object holds. Both tests use the same module, whose flags carry over from the first
 * to the second.
 */
import { monitoring } from '@tests/phone/monitoring';
import { redactText } from '@/core/logging/redactText';
import { startMonitoring, startReplay, stopMonitoring } from './monitoring';

const settings = {
  applicationId: 'app',
  clientToken: 'token',
  env: 'uat',
  firstPartyHosts: ['shop.test'],
  redactText,
};

// Silenced, since the package logs everything that it does.
for (const level of ['debug', 'info', 'warn'] as const) jest.spyOn(console, level).mockImplementation();

test("monitoring can be turned off and on, even if the screen can't be recorded", async () => {
  monitoring.isReplayBroken = true;
  await startMonitoring(settings);
  await expect(startReplay()).rejects.toThrow();
  expect(monitoring.consent).toBe('granted');
  await stopMonitoring();
  expect(monitoring.consent).toBe('not_granted');

  // The failed replay left `isRecording` false, so this second attempt really enables it, while
  // the start only restores consent.
  monitoring.isReplayBroken = false;
  await startMonitoring(settings);
  await startReplay();
  expect(monitoring).toMatchObject({ consent: 'granted', isRecording: true });
});

test('monitoring does not receive the sign-in code in the URL of a request, even of a failed one', async () => {
  await startMonitoring(settings);
  jest.spyOn(console, 'error').mockImplementation();
  const request = new XMLHttpRequest();
  request.open('GET', 'http://localhost:1/callback?code=5ecret&page=2');
  request.send();
  // The `loadend` event follows a failure as well as a success, so the wait ends either way.
  await new Promise((resolve) => {
    request.onloadend = resolve;
  });
  // Only the value of `code` is gone; its name and `page=2` remain.
  expect(monitoring.requests).toEqual(['http://localhost:1/callback?code=&page=2']);
});
