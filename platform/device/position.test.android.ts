import { phone } from '@tests/phone/position';
import { getPosition } from './position';

test('the position is found without a dialog, with any system settings', async () => {
  phone.hasNetworkProvider = false;
  expect(await getPosition(1000)).toEqual({ latitude: 51.5, longitude: -0.1 });
  expect(phone.questions).toBe(0);
});
