import { phone } from '@tests/phone/position';
import { getPosition } from './position';

test('returns the position without a dialog, even if the network location is turned off', async () => {
  phone.hasNetworkProvider = false;
  expect(await getPosition(1000)).toEqual({ latitude: 51.5, longitude: -0.1 });
  expect(phone.questions).toBe(0);
});
