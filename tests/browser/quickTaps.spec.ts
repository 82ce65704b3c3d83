import { type App, createApp } from '@tests/harness/app';
import { enterAsGuest, openAs } from '@tests/harness/signIn';

async function findCenter({ page }: App, name: string): Promise<[x: number, y: number]> {
  const box = await page.getByRole('button', { name }).first().boundingBox();
  if (!box) throw new Error(`"${name}" can't be seen.`);
  return [box.x + box.width / 2, box.y + box.height / 2];
}

const GAP_MS = 180;

/** Taps twice in the same place within a moment. */
async function tapTwice(app: App, name: string): Promise<void> {
  const { page } = app;
  const [x, y] = await findCenter(app, name);
  const devTools = await page.context().newCDPSession(page);
  // A touch has its scheduled time, even if a busy machine sends it later.
  const tap = (time: number) =>
    Promise.all(
      (['touchStart', 'touchEnd'] as const).map((type) =>
        devTools.send('Input.dispatchTouchEvent', {
          type,
          timestamp: time / 1000,
          touchPoints: type === 'touchStart' ? [{ x, y }] : [],
        }),
      ),
    );
  const now = Date.now();
  // The second tap does not wait for the page to react.
  const first = tap(now);
  await page.waitForTimeout(GAP_MS);
  await Promise.all([first, tap(now + GAP_MS)]);
  await page.waitForTimeout(600);
}

const getPath = ({ page }: App) => new URL(page.url()).pathname;
const goBack = ({ page }: App) => page.getByRole('button', { name: 'Go Back Button' }).last().click();

async function readSelection({ page }: App): Promise<string[]> {
  // Each kind of question has its own response to wait for.
  for (const name of ['Mens', 'Music', 'Gentle Atlas'])
    await page.getByRole('checkbox', { name: new RegExp(`^${name}$`, 'i') }).waitFor();
  return page.getByRole('checkbox', { checked: true }).allInnerTexts();
}

test('the second tap of a double tap does not press the next screen', async () => {
  const app = await openAs('june', '/account/details');
  await tapTwice(app, 'My Preferences');
  const choices = await readSelection(app);
  await goBack(app);
  await app.page.getByRole('button', { name: 'My Preferences' }).click();
  expect(choices).toEqual(await readSelection(app));
  await goBack(app);

  await app.page.getByRole('button', { name: 'Personal Details' }).click();
  await app.page.getByRole('button', { name: 'Update' }).waitFor();
  await tapTwice(app, 'Go Back Button');
  expect(getPath(app)).toBe('/account/details');
});

test('the second tap of a double tap does not answer the next onboarding question', async () => {
  const app = await openAs('noor', '/', { isNewDevice: true });
  for (const [button, next] of [
    ['Enable Notifications', 'Location Services'],
    ['Enable Location Services', 'Welcome to Corla.'],
    ['Continue', 'Which categories do you shop for?'],
    ['Continue', 'What are you interested in?'],
  ] as const) {
    await app.page.getByRole('button', { name: button }).waitFor();
    // Waits until the sheet has stopped moving.
    await app.page.waitForTimeout(600);
    await tapTwice(app, button);
    await app.page.getByRole('heading', { name: next }).waitFor();
  }
});

test('a double tap right after the start opens the list of regions, and does not close it again', async () => {
  const app = await createApp();
  await app.open('/');
  await app.page.getByRole('button', { name: 'Worldwide' }).waitFor();
  await app.waitForIdle();
  await tapTwice(app, 'Worldwide');
  await app.page.getByRole('button', { name: 'Japan' }).waitFor();
});

test('further clicks after a double click count again', async () => {
  const app = await openAs('june', '/account/details');
  const center = await findCenter(app, 'My Preferences');
  await app.page.evaluate(() => {
    Object.assign(window, { clicks: 0 });
    // Counts the clicks that pass the guard.
    addEventListener('click', () => Reflect.set(window, 'clicks', Reflect.get(window, 'clicks') + 1), true);
  });
  await app.page.mouse.move(...center);
  for (const clickCount of [1, 2, 3, 4]) {
    await app.page.mouse.down({ clickCount });
    await app.page.mouse.up({ clickCount });
    await readSelection(app);
  }
  expect(getPath(app)).toBe('/account/my-preferences');
  // Only the second click was blocked.
  expect(await app.page.evaluate(() => Reflect.get(window, 'clicks'))).toBe(3);
});

test('the second tap on "Remove" in the bag does not press what has moved up', async () => {
  const app = await createApp();
  const { page } = app;
  await app.open('/shop/PDP/linden-tote-cobalt');
  await enterAsGuest(app);
  await page.getByRole('button', { name: 'Add to Bag' }).last().click();
  await page.getByRole('button', { name: /view my bag/i }).click();
  await page.getByRole('heading', { name: 'My Bag (1)' }).waitFor();
  await tapTwice(app, 'Remove');
  await page.getByRole('heading', { name: 'My Bag (0)' }).waitFor();
  expect(getPath(app)).toBe('/shop/cart');
});
