import { createApp, SHORT_TIMEOUT } from '@tests/harness/app';

const gate = /continue as guest/i;

test('the start gate appears without an error', async () => {
  const { page, open, errors } = await createApp();
  await open('/');
  await page.getByRole('button', { name: gate }).waitFor();
  expect(errors).toEqual([]);
});

test.each([
  ['down', { dropsRequest: true }],
  ['refusing', { status: 503 }],
  ['hanging', { hang: true }],
])('the app starts with the engagement service %s', async (_name, failure) => {
  const app = await createApp();
  await app.intercept({ service: 'engagement', ...failure });
  await app.open('/');
  await app.page.getByRole('button', { name: gate }).waitFor(SHORT_TIMEOUT);
});

test('the app is in Japanese in the Japanese region on a Japanese phone', async () => {
  const { page, open } = await createApp({ locale: 'ja-JP', timezoneId: 'Asia/Tokyo' });
  await open('/');
  await page.locator('html:lang(ja)').getByRole('button', { name: 'ゲストとして続ける' }).waitFor();
});

test('Japanese translations that never load do not keep the app blank', async () => {
  const { page, open } = await createApp({ locale: 'ja-JP', timezoneId: 'Asia/Tokyo' });
  let release = () => {};
  await page.route(/\/ja-.*\.js/, (route) => {
    release = () => void route.continue();
  });
  const opening = open('/');
  await page.getByRole('button', { name: gate }).waitFor(SHORT_TIMEOUT);
  release();
  await opening;
});
