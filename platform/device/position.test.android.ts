/*
 * Checks that `getPosition` succeeds without the network provider and never makes the phone show a
 * dialog.
 */
import { phoneLocation } from '@tests/phone/location';
import { getPosition } from './position';

test('returns the position without a dialog, even if the network location is turned off', async () => {
  phoneLocation.hasNetworkProvider = false;
  expect(await getPosition(1000)).toEqual({ latitude: 51.5, longitude: -0.1 });
  expect(phoneLocation.dialogCount).toBe(0);
});
