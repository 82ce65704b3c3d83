import { type App, createApp } from '@tests/harness/app';
import { press } from '@tests/harness/buttons';
import { openAs, passGate, signOut } from '@tests/harness/signIn';

/** Opens the loyalty tab. The app's home has another tab with a similar name. */
const openLoyalty = ({ page }: App) => page.getByRole('tab', { name: 'LOYALTY', exact: true }).click();

/** Waits until the visible side of the card shows this image. */
const waitForCard = ({ page }: App, name: string) =>
  page.locator(`img[src*="cards/${name}"]`).filter({ visible: true }).first().waitFor();

test('each tab opens below the bar, and the system’s back button leads to the first one', async () => {
  const app = await openAs('june', '/loyalty');
  const { page } = app;
  await page.getByRole('button', { name: 'Tier Exclusives' }).waitFor();
  const history = page.getByRole('tab', { name: 'History' });
  await history.click();
  await page
    .getByRole('button', { name: /Activity$/ })
    .first()
    .waitFor();
  const isAtTop = (bar: Element | null) => bar !== null && bar.getBoundingClientRect().top < 2;
  await page.waitForFunction(isAtTop, await history.elementHandle());
  await page.getByRole('tab', { name: 'Settings' }).click();
  await page.getByRole('button', { name: 'Address Book' }).waitFor();
  await page.goBack();
  await page.getByRole('button', { name: 'Tier Exclusives' }).click();
  // The header must also stay at the top of a short list.
  await page.getByRole('tab', { name: 'Expired' }).click();
  await page.getByText('Rain Ready').waitFor();
  const back = page.getByRole('button', { name: 'Back', exact: true }).locator('..');
  await page.waitForFunction(isAtTop, await back.elementHandle());
});

test("below a notch, a member's points are not covered", async () => {
  const app = await openAs('june', '/loyalty', { bars: { bottom: 34, top: 47 } });
  await press(app, 'Pending Points');
  await app.page.getByText('Understanding').waitFor();
});

test('the keyboard skips the back of the card, which does not turn for members who prefer reduced motion', async () => {
  const app = await createApp();
  const { page } = app;
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.open('/loyalty');
  await passGate(app);
  await page.getByRole('button', { name: 'Pending Points' }).waitFor();
  await page.getByRole('button', { name: 'Click Here to Scan QR Code' }).focus();
  await page.keyboard.press('Tab');
  await page.locator(':focus').and(page.getByLabel('Pending Points')).waitFor();
  // Parts that are still loading have a spinner, which turns, too.
  await app.waitForIdle();
  const endlessAnimations = await page.evaluate(
    () => document.getAnimations().filter(({ effect }) => effect?.getTiming().iterations === Infinity).length,
  );
  expect(endlessAnimations).toBe(0);
});

test('a member’s card keeps the design that they select, and the next member has another one', async () => {
  const app = await openAs('june', '/loyalty');
  const { page } = app;
  await waitForCard(app, 'tier__ember');
  await press(app, 'Select Your Loyalty Card');
  await page.getByRole('radio').nth(4).waitFor();
  await page.getByRole('radio').first().click();
  // The second tap must not reach the tab bar below the button.
  await page.getByRole('button', { name: 'Confirm' }).dblclick();
  await waitForCard(app, 'night');
  await page.waitForFunction(() => localStorage.getItem('corla/loyaltyCardSelection')?.includes('night'));
  await page.reload();
  await waitForCard(app, 'night');

  await signOut(app);
  await page.reload();
  await passGate(app, 'theo@corla.test');
  await openLoyalty(app);
  await waitForCard(app, 'tier__linen');
});

test('the card of a special program is shown from the start, also while the back-end fails', async () => {
  const app = await createApp();
  const { page } = app;
  const images: string[] = [];
  page.on('request', (request) => images.push(request.url()));
  await app.intercept({ service: 'customerAccount', match: 'metafields', delayMs: 1500 });
  await app.open('/loyalty');
  await passGate(app);
  await waitForCard(app, 'tier__ember-family');
  expect(images.filter((url) => /cards\/(?!tier__ember-family)/.test(url))).toEqual([]);
  await page.waitForFunction(() => localStorage.getItem('corla/loyaltyCardSelection')?.includes('family'));
  await app.intercept({ service: 'vosk', status: 503 });
  await page.reload();
  await page.getByRole('button', { name: 'Order History' }).waitFor();
  await waitForCard(app, 'tier__ember-family');
});

test('a new member starts with an empty card, and sees the way to the next tier', async () => {
  const app = await openAs('new', '/loyalty');
  const { page } = app;
  await page.getByLabel('FIRST NAME').fill('Ida');
  await page.getByLabel('LAST NAME').fill('Lindqvist');
  await press(app, 'Continue');
  await waitForCard(app, 'tier__linen');
  await page.getByText('Ida').first().waitFor();
  await page.getByText('1,000').waitFor();
});

test('in Japan, guests are invited to sign in, and the highest tier has no next one', async () => {
  const app = await createApp({ locale: 'ja-JP', region: 'JP' });
  const { page } = app;
  await app.open('/loyalty');
  await page.getByRole('button', { name: /ゲスト/ }).click();
  await page.getByRole('button', { name: '会員登録' }).click();
  const email = page.frameLocator('iframe').getByRole('textbox');
  await email.fill('sam@corla.test');
  await email.press('Enter');
  await email.waitFor({ state: 'hidden' });
  await openLoyalty(app);
  await waitForCard(app, 'tier__black');
  await page.getByText('18,400').last().waitFor();
  await expect(page.getByText('次のランクまで').count()).resolves.toBe(0);
});
