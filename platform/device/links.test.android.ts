import { launchBy, openBy } from '@tests/phone/links';
import { getLaunchLink, onLink } from './links';

test('a link is not followed again when the app restarts', async () => {
  launchBy('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBe('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBeNull();

  const followed: string[] = [];
  onLink((link) => followed.push(link));
  openBy('corla://id/qr');
  expect(followed).toEqual(['corla://id/qr']);
  expect(await getLaunchLink()).toBeNull();
});
