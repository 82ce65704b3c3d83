/*
 * Drives the app in a browser through time in the background, failed loading, a change of language
 * and a deep stack of pages, and checks what the shopper finds on return. Three of the tests use a
 * helper that hides the page, moves the clock and shows it again; each prepares the changed stock,
 * service or language first, since the app gets its cue to look again when it becomes visible. The
 * last test measures processor time through the browser's developer protocol and compares the
 * first page before and after it was covered.
 */
import { type App, createApp } from '@tests/harness/app';
import { getButton } from '@tests/harness/buttons';
import { followLink } from '@tests/harness/followLink';
import { enterEmail, openAs, openAsGuest } from '@tests/harness/signIn';

/** Simulates an app that is in the background for some days, and then resumes. */
async function suspend({ intercept, page }: App, days: number): Promise<void> {
  // Three days add 3 * 86,400,000 = 259,200,000 ms. With 0 days the time stays the present one,
  // and what remains is the change of visibility.
  const resumedAt = Date.now() + days * 24 * 60 * 60_000;
  // The app trusts the shop's clock more than the phone's.
  await intercept({ service: 'storefront', headers: { date: new Date(resumedAt).toUTCString() } });
  const show = (state: string) =>
    page.evaluate((state) => {
      // The property on the document itself hides the inherited getter. It has to be configurable,
      // or the second call, for 'visible', would throw when it redefines it.
      Object.defineProperty(document, 'visibilityState', { configurable: true, value: state });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  await show('hidden');
  // The time jumps while the page is hidden, so the app meets the new time when it is shown.
  // Setting the time fires no timers.
  await page.clock.setSystemTime(resumedAt);
  await show('visible');
}

const openTab = ({ page }: App, name: string) => page.getByRole('tab', { name }).click();

test('the bag is refreshed when the app returns after some days in the background', async () => {
  const app = await createApp();
  await app.open('/shop/PDP/wadden-runner-pine');
  await getButton(app, 'Continue As Guest').click();
  await getButton(app, '9').click();
  await getButton(app, 'Add to Bag').click();
  await getButton(app, 'View My Bag (1)').click();
  await app.setValue('withdrawn', ['wadden-runner-pine']);
  await suspend(app, 3);
  await app.page.getByRole('heading', { name: 'My Bag (0)' }).waitFor();
  await app.page.getByText(/is no longer sold/).waitFor();
});

test('a drawing that has ended in the background cannot be entered', async () => {
  const app = await openAs('june', '/drawings');
  await getButton(app, 'View Drawings').click();
  await getButton(app, 'Enter').waitFor();
  // Keeps the list from reloading.
  await app.intercept({ service: 'vosk', status: 503, body: {} });
  // With the service failing, the new state has to follow from the moved clock and the drawings
  // loaded before.
  await suspend(app, 14);
  await getButton(app, 'Drawing Ended').waitFor();
  // The cards update one after the other.
  await getButton(app, 'Enter').waitFor({ state: 'detached' });
});

test('data that failed to load is refetched when the shopper returns', async () => {
  const app = await createApp();
  await app.intercept({ service: 'storefront', status: 503, body: {} });
  await app.open('/shop');
  await getButton(app, 'Continue As Guest').click();
  await getButton(app, 'Retry').waitFor();
  await app.reset();
  // Nothing presses Retry here: leaving the tab and coming back has to start the loading.
  await openTab(app, 'BAG');
  await openTab(app, 'SHOP');
  await app.page.getByText('New for Men').waitFor();
});

test("after a change of the phone's language, the current page and those below it use the new one", async () => {
  const app = await createApp({ locale: 'ja-JP', region: 'JP' });
  const { page } = app;
  // Matches whole lines that contain at least one kana or kanji. Without a match the result is
  // null, not an empty array, and the checks below rely on that.
  const readJapanese = async () => (await page.locator('#root').innerText()).match(/.*[\u3040-\u9fff].*/g);
  await app.open('/id/offer/20101');
  await getButton(app, 'サインイン').click();
  await enterEmail(app);
  for (const path of ['id/moments', 'id/pindex/mens-footwear']) {
    await app.waitForIdle();
    await followLink(app, path);
  }
  // A modal contains text from the page that opened it, and closes.
  await getButton(app, '絞り込み・並べ替え').click();
  await app.waitForIdle();
  // Proves that the pattern finds text before the change. Otherwise the null expected below could
  // come from a pattern that matches nothing.
  expect(await readJapanese()).not.toBeNull();
  await page.evaluate(() => Object.defineProperty(navigator, 'languages', { value: ['en-JP'] }));
  await suspend(app, 0);
  await page.getByRole('tab', { name: 'HOME' }).waitFor();
  // Going back visits the stack from the top, so the paths are in the reverse order of their
  // opening.
  for (const path of ['/id/pindex/mens-footwear', '/id/moments', '/id/offer/20101']) {
    await app.waitForIdle();
    expect([new URL(page.url()).pathname, await readJapanese()]).toEqual([path, null]);
    await page.goBack();
  }
});

/** Returns the fraction of the next second in which the page keeps the processor busy. */
async function getBusyFraction({ page }: App): Promise<number> {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('Performance.enable');
  // The metric is a running total in seconds, so its growth over one second is the fraction: from
  // 12.30 to 12.45 gives 0.15.
  const getBusyTime = async () =>
    (await devTools.send('Performance.getMetrics')).metrics.find(({ name }) => name === 'TaskDuration')
      ?.value ?? 0;
  const before = await getBusyTime();
  await page.waitForTimeout(1000);
  return (await getBusyTime()) - before;
}

test('a product deep in the stack keeps its scroll position, selected size and text, with its video paused', async () => {
  const app = await openAsGuest('/shop/PDP/wadden-runner-pine');
  const { page } = app;
  const video = page.locator('video').filter({ visible: true });
  await video.waitFor();
  await getButton(app, '9').click();
  await getButton(app, 'Pause Button').click();
  const tab = page.getByRole('tab', { name: 'Size & Fit' }).filter({ visible: true });
  await tab.click();
  await page.getByText('Recommended For You').filter({ visible: true }).waitFor();
  await tab.evaluate((element) => element.scrollIntoView({ block: 'center' }));
  // The locator is resolved anew at each call, so after the return it measures the first product's
  // tab again. Rounding absorbs differences of a fraction of a pixel.
  const getPosition = () => tab.evaluate((element) => Math.round(element.getBoundingClientRect().y));
  const position = await getPosition();

  // Three more products make a stack of four. Index 3 below is the fourth "Size & Fit", which
  // disappears once one of the four pages has dropped its content.
  const otherProducts = ['umber-mug-ink', 'linden-tote-cobalt', 'umber-mug-sage'];
  for (const handle of otherProducts) {
    await followLink(app, `shop/PDP/${handle}`);
    await page.waitForURL(`**/${handle}`);
  }
  await tab.waitFor();
  // The first page unmounts its content once the last one is there.
  await page.getByText('Size & Fit').nth(otherProducts.length).waitFor({ state: 'detached' });
  await app.waitForIdle();
  // Covered pages must not drain the battery.
  expect(await getBusyFraction(app)).toBeLessThan(0.5);

  // The last product is on screen already, so the way back is linden-tote-cobalt, umber-mug-ink,
  // wadden-runner-pine.
  for (const handle of [...otherProducts.slice(0, -1).reverse(), 'wadden-runner-pine']) {
    await page.goBack();
    await page.waitForURL(`**/${handle}`);
  }
  await page.getByRole('tab', { name: 'Size & Fit', selected: true }).filter({ visible: true }).waitFor();
  expect(await getPosition()).toBe(position);
  await app.waitForIdle();
  // Counting doesn't wait, so the app has to be idle first, or a video that starts late would be
  // missed.
  expect(await video.count()).toBe(0);

  // The Tab key leads from the last size to the button, which shows the selection.
  await getButton(app, '13').press('Tab');
  await page.locator(':focus').getByText('Add to Bag').waitFor();
});
