import { getUserAgent } from './device';

test('the user agent names the web view and the app', async () => {
  expect(await getUserAgent()).toBe('Test Corla-App com.corla.app v1.0.0 (android/14)');
});
