import { launchWithLink, openLink } from '@tests/phone/links';
import { getLaunchLink, onLink } from './links';

test('a link is not followed again when the app restarts', async () => {
  launchWithLink('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBe('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBeNull();

  const followed: string[] = [];
  onLink((link) => followed.push(link));
  openLink('corla://id/qr');
  expect(followed).toEqual(['corla://id/qr']);
  expect(await getLaunchLink()).toBeNull();
});
