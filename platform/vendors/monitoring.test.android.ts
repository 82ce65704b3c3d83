import { monitoring } from '@tests/phone/monitoring';
import { startMonitoring, startReplay, stopMonitoring } from './monitoring';

const settings = {
  applicationId: 'app',
  clientToken: 'token',
  env: 'uat',
  firstPartyHosts: ['shop.test'],
  stripText: (text: string) => text,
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

  monitoring.isReplayBroken = false;
  await startMonitoring(settings);
  await startReplay();
  expect(monitoring).toMatchObject({ consent: 'granted', isRecording: true });
});
