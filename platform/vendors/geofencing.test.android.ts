import { enterZone, exitZone } from '@tests/phone/zones';
import { startGeoTriggering, subscribe } from './geofencing';

test('a zone has the same id when it is entered and left', async () => {
  const heard: unknown[] = [];
  await subscribe('enterZone', (event) => heard.push(event));
  await subscribe('exitZone', (event) => heard.push(event));
  await startGeoTriggering();
  const soho = { id: 'soho', name: 'Soho', customData: { store: 'soho' } };
  enterZone(soho);
  exitZone(soho);
  const zoneInfo = expect.objectContaining({ ID: 'soho', customData: { store: 'soho' } });
  expect(heard).toEqual([expect.objectContaining({ zoneInfo }), expect.objectContaining({ zoneInfo })]);
});
