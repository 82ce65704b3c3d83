import { launchBy } from '@tests/phone/links';
import { getLaunchLink } from './links';

test('the link that launched the app is not followed again when the app starts anew', async () => {
  launchBy('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBe('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBeNull();
});
