import { type App, createApp } from '@tests/harness/app';
import { followLink } from '@tests/harness/followLink';
import { enterAsGuest, openAs, openAsGuest } from '@tests/harness/signIn';
import { waitFor } from '@tests/harness/waitFor';
import { scrollToButton } from './feed/navigation';

/* The app as used with the Tab key, or with a screen reader. */

const getFocused = ({ page }: App) =>
  page.evaluate(() => document.activeElement?.ariaLabel ?? document.activeElement?.textContent ?? '');

/** Moves to a control with the Tab key, and returns the names of those on the way. */
async function tabTo(app: App, name: string): Promise<string[]> {
  const passedControls: string[] = [];
  while (passedControls.length < 30) {
    await app.page.keyboard.press('Tab');
    const focused = await getFocused(app);
    if (focused === name) return passedControls;
    passedControls.push(focused);
  }
  throw new Error(`No "${name}" after ${passedControls.join(', ')}`);
}

const waitForFocus = ({ page }: App, name: string) =>
  page
    .locator(':focus')
    .and(page.getByLabel(name, { exact: true }))
    .waitFor();

const pressEnter = ({ page }: App) => page.keyboard.press('Enter');

test('the Tab key leads from a size to the checkout, without recommendations on the way', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/shop/PDP/wadden-runner-pine');
  await page.getByRole('button', { name: 'Continue As Guest' }).press('Enter');
  await page.getByText('Complete The Look').waitFor();
  await page.getByRole('button', { name: '9', exact: true }).press('Enter');
  expect(await tabTo(app, 'Add to Bag')).toEqual(['10', '11', '12', '13']);
  await pressEnter(app);
  await page.getByRole('dialog', { name: 'Item Added To Your Bag' }).waitFor();
  await tabTo(app, 'View My Bag (1)');
  await pressEnter(app);

  // The sheet is still fading out.
  await page.getByRole('button', { name: 'Remove' }).press('Enter');
  await waitForFocus(app, 'Undo');
  await pressEnter(app);
  await waitForFocus(app, 'Wadden Runner - Pine');
  await tabTo(app, 'Remove');
  await page.getByText('Recommended For You').filter({ visible: true }).waitFor();
  expect(await tabTo(app, 'Checkout')).toEqual(['Estimated Loyalty Points']);
  await pressEnter(app);
  const checkout = page.frameLocator('iframe[title=Checkout]');
  await checkout.getByText('Wadden Runner').waitFor();
  await checkout.getByText('9 × 1').waitFor();
});

test('after a size was selected in a sheet, the focus is back on the button that opened it', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/shop/PDP/wadden-runner-pine');
  await page.getByRole('button', { name: 'Continue As Guest' }).press('Enter');
  await page.getByRole('button', { name: 'Select a Size' }).press('Enter');
  const sizes = page.getByRole('dialog', { name: 'Wadden Runner - Pine' });
  await sizes.getByRole('button', { name: '9', exact: true }).press('Enter');
  await sizes.getByRole('button', { name: 'Add to Bag' }).press('Enter');
  await page.getByRole('dialog', { name: 'Item Added To Your Bag' }).waitFor();
  await page.keyboard.press('Escape');
  await waitForFocus(app, 'Select a Size');
});

test('a sheet has a name, and the focus reaches it before its close button', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/shop/PDP/wadden-runner-pine');
  await page.getByRole('button', { name: 'Continue As Guest' }).press('Enter');
  await page.getByRole('link', { name: 'Size Guide' }).press('Enter');
  await page.getByRole('dialog', { name: 'Size Guide' }).waitFor();
  await waitForFocus(app, 'Close Button');
});

test('the list of regions opens with the focus on its first option', async () => {
  const app = await openAsGuest('/account/region');
  await app.page.getByRole('button', { name: 'Worldwide' }).press('Enter');
  const first = app.page.getByRole('dialog').getByRole('button').first();
  await first.and(app.page.locator(':focus')).waitFor();
});

test('after a size was selected, the focus is on the button that enters the drawing', async () => {
  const app = await openAs('theo', '/drawingsLaunched/402');
  const { page } = app;
  // The button is disabled until the member's entries have loaded.
  await page.getByRole('button', { disabled: false, name: 'Select a Size' }).press('Enter');
  await page.getByText('Select Size', { exact: true }).waitFor();
  await page.getByRole('button', { exact: true, name: '9.5' }).filter({ visible: true }).press('Enter');
  await waitForFocus(app, 'Enter Drawing');
});

test.each([
  ['Home', '/', 'For You', ['Discover']],
  ["a member's collection", '/id/pindex/denim', 'Loyalty FAQ', ['Back', 'The Denim Room']],
])(
  'the Tab key reaches the bar over %s before what scrolls under it',
  async (_case, path, name, passedControls) => {
    const app = await openAs('june', path);
    await app.page.getByLabel(name, { exact: true }).filter({ visible: true }).waitFor();
    // The name of a collection loads late.
    const text = app.page.getByText(passedControls.at(-1) ?? '');
    await text.filter({ visible: true }).first().waitFor();
    expect(await tabTo(app, name)).toEqual(passedControls);
  },
);

test.each(['/shop/pindex/denim', '/id/pindex/denim'])(
  'at %s, the Tab key reaches the filters before the products, and continues from there after a selection',
  async (path) => {
    const app = await openAs('june', path);
    await app.page.getByText('$185.00').first().waitFor();
    expect(await tabTo(app, 'Filter & Sort')).not.toContainEqual(expect.stringContaining('Jean'));
    await pressEnter(app);
    await app.page.getByRole('radio', { name: 'A-Z' }).press('Enter');
    await app.page.getByRole('button', { name: 'Apply' }).press('Enter');
    await waitForFocus(app, 'Filter & Sort');
    await app.page.getByText('$185.00').first().waitFor();
    expect(await tabTo(app, 'Birch Straight Jean - Indigo')).toEqual([]);
  },
);

/** Records what a screen reader announces automatically: only changes inside an existing live region. */
const recordAnnouncements = ({ page }: App) =>
  page.addInitScript(() => {
    const announcements: string[] = [];
    Reflect.set(window, 'announced', announcements);
    const record = ({ addedNodes, target }: MutationRecord) => {
      const isAnnounced = target instanceof Element && target.closest('[aria-live]') && addedNodes.length > 0;
      if (isAnnounced) announcements.push(target.textContent);
    };
    const observer = new MutationObserver((changes) => changes.forEach(record));
    observer.observe(document, { childList: true, subtree: true });
  });

const waitForAnnouncement = ({ page }: App, text: string) =>
  page.waitForFunction(
    (expected) => Reflect.get(window, 'announced').splice(0).join().includes(expected),
    text,
  );

test('a screen reader announces that nothing was found', async () => {
  const app = await createApp();
  await recordAnnouncements(app);
  await app.open('/shop/query?keyword=submarine');
  await enterAsGuest(app);
  await waitForAnnouncement(app, 'No Results for "submarine".');
});

test('a screen reader announces that a page can’t be loaded, and again after a second try', async () => {
  const app = await createApp();
  await recordAnnouncements(app);
  await app.intercept({ service: 'engagement', dropsRequest: true });
  await app.open('/discover/give-it-a-year');
  await enterAsGuest(app);
  await waitForAnnouncement(app, 'This page is currently unavailable');
  await app.page.getByRole('button', { name: 'Retry' }).press('Enter');
  await waitForAnnouncement(app, 'This page is currently unavailable');
});

test('after a refused form, the focus is on the first invalid field, which shows its error', async () => {
  const app = await openAs('new', '/');
  await app.page.getByRole('button', { name: 'Continue' }).press('Enter');
  await waitForFocus(app, 'FIRST NAME');
  const description = await app.page.evaluate(() => {
    const id = document.activeElement?.getAttribute('aria-describedby') ?? '';
    return document.getElementById(id)?.textContent;
  });
  expect(description).toBe('FIRST NAME:is required');
  await app.page.keyboard.type('Ida');
  expect(await app.page.getByText('is required').count()).toBe(1);
});

test('a window that opens automatically has the focus, without a visible ring', async () => {
  const app = await openAs('june', '/drawings?initialStep=my-drawings');
  const { page } = app;
  await page.getByRole('button', { name: 'View Drawings' }).press('Enter');
  await page.getByRole('tab', { name: 'My Drawings' }).press('Enter');
  const window = page.getByRole('dialog', { name: 'You Won!' });
  await window.getByText('Shop Corla').waitFor();
  const [isInside, ring] = await window.evaluate((dialog) => {
    const focused = document.activeElement ?? document.body;
    return [dialog.contains(focused) || focused.contains(dialog), getComputedStyle(focused).outlineStyle];
  });
  expect([isInside, ring]).toEqual([true, 'none']);
});

test('the Tab key goes through a story to its end', async () => {
  const app = await openAs('june', '/discover/guide-to-cloth');
  // The end is rendered a moment after the beginning.
  await app.page.getByRole('button', { name: 'Share' }).waitFor({ state: 'attached' });
  await tabTo(app, 'Share');
});

/** Returns the text of controls that a phone's screen reader skips, since it reads the label instead. */
const listHiddenTexts = ({ page }: App) =>
  page.evaluate(() => {
    const getWords = (text: string | null | undefined) => text?.toLowerCase().match(/[^\s,()]+/g) ?? [];
    return [...document.querySelectorAll('[aria-label][tabindex="0"]')].flatMap((control) => {
      const descriptionElement = document.getElementById(control.getAttribute('aria-describedby') ?? '');
      const labels = [...getWords(control.ariaLabel), ...getWords(descriptionElement?.title)];
      const texts = [...control.querySelectorAll('[dir=auto]')].filter(
        (text) => text.closest('[tabindex="0"]') === control && !text.closest('[aria-hidden=true]'),
      );
      const hiddenTexts = texts
        .flatMap((text) => getWords(text.textContent))
        .filter((word) => !labels.includes(word));
      return hiddenTexts.length ? `${control.ariaLabel}: ${hiddenTexts.join(' ')}` : [];
    });
  });

test('no text of a card is hidden by its label', async () => {
  const app = await openAs('june', '/shop');
  await app.page.context().grantPermissions(['geolocation']);
  const hiddenTexts = new Set<string>();
  for (const [link, text] of [
    ['shop/pindex/denim', '$185.00'],
    ['for-you', 'Live Drawings'],
    ['loyalty', 'Boat Number Nine'],
    ['loyalty?idTab=history', 'Order Placed'],
    ['id/exclusiveContent', 'Lacing, Seven Ways'],
    ['drawingsLaunched/403', 'Harbor Street'],
  ] as const) {
    await followLink(app, link);
    await app.page.getByText(text).filter({ visible: true }).first().waitFor();
    for (const line of await listHiddenTexts(app)) hiddenTexts.add(line);
  }
  // Its label has the same content.
  expect([...hiddenTexts]).toEqual(['Click Here to Scan QR Code: tap']);
});

test('a video does not start automatically on a device with reduced motion', async () => {
  const app = await createApp();
  const { page } = app;
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.open('/');
  await enterAsGuest(app);
  await scrollToButton(app, 'See the pair');
  const film = page.locator('video').filter({ visible: true }).first();
  const isPaused = () => film.evaluate((video: HTMLVideoElement) => video.paused);
  expect(await isPaused()).toBe(true);
  // The play icon is in the center.
  await page.touchscreen.tap(195, 422);
  await waitFor(async () => expect(await isPaused()).toBe(false));
});
