import { enterZone, exitZone } from '@tests/phone/zones';
import { onZone, startGeoTriggering } from './geofencing';

test('a zone has the same id when it is entered and left', async () => {
  await startGeoTriggering();
  const heard: unknown[] = [];
  onZone('enterZone', (event) => heard.push(event));
  onZone('exitZone', (event) => heard.push(event));
  // Told at once, like the events from before the app's start.
  const soho = { id: 'soho', name: 'Soho', customData: { store: 'soho' } };
  enterZone(soho);
  exitZone(soho);
  const zoneInfo = expect.objectContaining({ ID: 'soho', customData: { store: 'soho' } });
  expect(heard).toEqual([expect.objectContaining({ zoneInfo }), expect.objectContaining({ zoneInfo })]);
});
