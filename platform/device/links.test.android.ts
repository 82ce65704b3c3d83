/*
 * Checks that a link is handed out only once, whether through `getLaunchLink` or a listener of
 * `onLink`.
 */
import { launchWithLink, openLink } from '@tests/phone/links';
import { getLaunchLink, onLink } from './links';

test('a link is not followed again when the app restarts', async () => {
  launchWithLink('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBe('corla://shop/PDP/tee');
  expect(await getLaunchLink()).toBeNull();

  const followed: string[] = [];
  const unsubscribe = onLink((link) => followed.push(link));
  openLink('corla://id/qr');
  expect(followed).toEqual(['corla://id/qr']);
  // The listener's call already marked the link as followed, so it doesn't come back as a launch
  // link.
  expect(await getLaunchLink()).toBeNull();
  unsubscribe();
});

test('a link that arrives during the start of the app is followed instead of the one that launched it', async () => {
  launchWithLink('corla://shop/PDP/tee');
  // No listener exists yet, so the link has to wait for `getLaunchLink`.
  openLink('corla://id/qr');
  expect(await getLaunchLink()).toBe('corla://id/qr');
  expect(await getLaunchLink()).toBeNull();
});
