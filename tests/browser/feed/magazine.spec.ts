import { publishedPage } from '@services/engagement/magazine/blocks';
import { type App, createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { enterAsGuest, openAs, passGate, signOut } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';
import { scrollToButton, waitForVisibleText } from './navigation';

const getSelected = ({ page }: App, name: string) =>
  page.getByRole('button', { name, exact: true }).and(page.locator('[aria-selected=true]'));

/** The requests that sent answers to this question. */
const getAnswers = async (app: App, question: string) =>
  (await app.getReceivedRequests()).filter(
    ({ body, url }) => url.endsWith('/setAttributes') && body.includes(question),
  );

const goBack = ({ page }: App) =>
  page.getByRole('button', { name: 'Back', exact: true }).filter({ visible: true }).tap();

test('an answer counts once the service has received it, and is kept after a restart', async () => {
  const app = await openAs('june', '/discover/guide-to-cloth');
  await app.intercept({ service: 'engagement', match: '[{"key":"clothQuiz"', status: 500, times: 1 });
  const linen = await scrollToButton(app, 'Linen');
  await linen.tap();
  await waitFor(async () => expect(await getAnswers(app, 'clothQuiz')).toHaveLength(1));
  // Until the refusal arrives, another press would repeat the first one.
  await linen.and(app.page.locator('[aria-busy=true]')).waitFor({ state: 'detached' });
  await expect(getSelected(app, 'Linen').count()).resolves.toBe(0);
  await linen.tap();
  await getSelected(app, 'Linen').waitFor();

  const like = await scrollToButton(app, 'Like');
  await like.dblclick();
  await getSelected(app, 'Like').waitFor();
  await app.page.reload();
  await scrollToButton(app, 'Like');
  await getSelected(app, 'Like').waitFor();
  await getSelected(app, 'Linen').waitFor();
  await expect(getAnswers(app, 'clothQuiz')).resolves.toHaveLength(2);
  await expect(getAnswers(app, 'likes-guide-to-cloth')).resolves.toHaveLength(1);
});

test('a guest who reads a story after a member has signed out sees none of their answers', async () => {
  const app = await openAs('june', '/discover/guide-to-cloth');
  await (await scrollToButton(app, 'Like')).tap();
  await getSelected(app, 'Like').waitFor();
  await signOut(app);
  await followLink(app, 'discover/guide-to-cloth');
  await scrollToButton(app, 'Like');
  await expect(getSelected(app, 'Like').count()).resolves.toBe(0);
});

test('the Tab key skips an image without a name that can only be enlarged', async () => {
  const app = await openAs('june', '/discover/two-nights');
  const images = app.page.locator('[tabindex]:has(img)').filter({ hasNotText: /./, visible: true });
  await images.nth(5).waitFor();
  const focusableImages = images.and(app.page.locator('[tabindex="0"]:not(:has([aria-label]))'));
  await expect(focusableImages.count()).resolves.toBe(0);
});

test('a favorite in a post has the same margins as all posts, and its heart removes it', async () => {
  const app = await createApp();
  const message = JSON.stringify({ id: 'favorites', content: publishedPage('wishlist-portal') });
  const body = { tags: [], posts: [{ id: 'favorites', published: 0, message }] };
  await app.intercept({ service: 'engagement', match: '"tags":"discover"', status: 200, body });
  await app.open('/for-you');
  await passGate(app, 'theo@corla.test');
  const button = app.page.getByRole('button', { name: 'Add to Bag' });
  await expect(button.boundingBox()).resolves.toMatchObject({ width: 350, x: 20 });
  // The heart also works while another color is selected.
  const color = app.page.getByRole('button', { name: /^[a-z-]+$/, pressed: false }).first();
  const selectedColor = app.page.getByRole('button', {
    name: (await color.getAttribute('aria-label')) ?? '',
  });
  await color.tap();
  await selectedColor.and(app.page.locator('[aria-pressed=true]')).waitFor();
  await app.page.getByRole('button', { name: 'Favorite Button' }).tap();
  await button.waitFor({ state: 'detached' });
});

test('a closed banner stays closed, also without a connection', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/for-you');
  await enterAsGuest(app);
  const banner = page.getByText('Turn on notifications');
  await banner.waitFor();
  await page.getByRole('button', { name: 'Close', exact: true }).tap();
  await banner.waitFor({ state: 'detached' });
  await (await scrollToButton(app, 'Rust')).tap();
  await getSelected(app, 'Rust').waitFor();

  await app.intercept({ service: 'engagement', dropsRequest: true });
  await page.reload();
  await enterAsGuest(app);
  await page.getByRole('tab', { name: 'For You' }).tap();
  await scrollToButton(app, 'Rust');
  await getSelected(app, 'Rust').waitFor();
  await expect(banner.count()).resolves.toBe(0);
});

test('a story from a notification leads back to its magazine', async () => {
  const app = await openAs('june', '/discover/guide-to-cloth');
  await waitForVisibleText(app, 'A short guide to cloth');
  await goBack(app);
  await waitForVisibleText(app, 'Linen, from the first warm day');
  await app.page.getByRole('tab', { name: 'SHOP' }).tap();
  await app.page.getByText('New for Men').waitFor();
  await followLink(app, 'discover/washing-denim');
  await waitForVisibleText(app, 'How to wash denim, if you must');
  await goBack(app);
  await waitForVisibleText(app, 'Linen, from the first warm day');
});

test('the magazine is in Japanese if the phone’s language is', async () => {
  const app = await createApp({ locale: 'ja-JP' });
  await app.open('/');
  await app.page.getByRole('button', { name: 'ゲストとして続ける' }).click();
  await waitForVisibleText(app, '最初の暖かい日から、リネン');
  await app.page.getByText('ストーリーを読む').first().tap();
  await app.page.getByText('リネンは、放っておくほど良くなる布です。').waitFor();
  await followLink(app, 'for-you');
  await waitForVisibleText(app, 'はじめての方へ');
  await app.page.getByRole('button', { name: '閉じる' }).waitFor();
  await app.page.getByText('時間', { exact: true }).waitFor({ state: 'attached' });
});

test('a product in a story opens once in the app, and its link can be copied without a share sheet', async () => {
  const app = await createApp();
  const { page } = app;
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.open('/discover/winter-lookbook');
  await enterAsGuest(app);
  await waitForVisibleText(app, 'Winter, in two acts');
  await (await scrollToButton(app, 'Share')).tap();
  await page.getByText('Link copied').waitFor();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toMatch(/winter-lookbook$/);
  const pages = page.context().pages();
  await page.getByText('Camden Overcoat').dblclick();
  await page.getByRole('button', { name: 'Select a Size' }).waitFor();
  expect(page.context().pages()).toEqual(pages);
  await page.goBack();
  await waitForVisibleText(app, 'Camden Overcoat');
  expect(new URL(page.url()).pathname).toBe('/discover/winter-lookbook');
});
