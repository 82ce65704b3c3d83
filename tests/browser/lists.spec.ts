import { type App, createApp } from '@tests/harness/app';

/** A guest who opens a path of the app. */
async function enter(path: string): Promise<App> {
  const app = await createApp();
  await app.open(path);
  await app.page.getByRole('button', { name: 'Continue As Guest' }).click();
  return app;
}

const getTile = ({ page }: App, name: RegExp | string) =>
  page.getByLabel(name).filter({ visible: true }).first();

const countPages = async (app: App) =>
  (await app.received()).filter(({ body }) => body.includes('"operationName":"productIndex"')).length;

/** How far down the list on show stands. */
const getOffset = ({ page }: App) =>
  page.evaluate(() =>
    Math.max(
      ...[...document.querySelectorAll('*')]
        .filter((element) => element.checkVisibility({ visibilityProperty: true }))
        .map(({ scrollTop }) => scrollTop),
    ),
  );

async function scroll({ page }: App, distance: number): Promise<void> {
  await page.mouse.move(200, 500);
  await page.mouse.wheel(0, distance);
  await page.waitForTimeout(300);
}

/** Draws the list on show down from its top. */
async function pull({ page }: App): Promise<void> {
  const finger = await page.context().newCDPSession(page);
  const touch = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
    finger.send('Input.dispatchTouchEvent', { type, touchPoints });
  await touch('touchStart', { x: 200, y: 300 });
  for (const y of [320, 360, 420, 480]) await touch('touchMove', { x: 200, y });
  await touch('touchEnd');
}

/** A tap on a list that still glides only stops it. */
async function waitForRest(app: App): Promise<number> {
  const offset = await getOffset(app);
  await app.page.waitForTimeout(300);
  return (await getOffset(app)) === offset ? offset : waitForRest(app);
}

test('a long list reads on while it is scrolled, and is where the shopper left it', async () => {
  const app = await enter('/shop/pindex/everything');
  await getTile(app, /Field High/).waitFor();
  // A first page alone does not pull in the others.
  expect(await countPages(app)).toBe(1);
  for (let step = 0; step < 12; step += 1) await scroll(app, 2000);
  expect(await countPages(app)).toBeGreaterThan(3);

  const offset = await waitForRest(app);
  const pictures = await app.page.locator('img').count();
  expect(pictures).toBeLessThan(150);
  await app.page.touchscreen.tap(100, 400);
  await app.page.waitForURL(/PDP/);
  await app.page.getByText('Description').waitFor();
  await app.page.goBack();
  await app.page.waitForURL(/pindex/);
  await app.page.waitForTimeout(500);
  expect(await getOffset(app)).toBe(offset);
});

test('the title leads back to the top, where a pull reads the list anew', async () => {
  const app = await enter('/shop/pindex/gone-for-good');
  const { page } = app;
  await page.getByText('SOLD OUT').first().waitFor();
  await scroll(app, 1500);
  expect(await getOffset(app)).toBe(1500);
  await page.getByRole('button', { name: 'Gone for Good' }).click();
  await page.waitForTimeout(1000);
  expect(await getOffset(app)).toBe(0);

  const pages = await countPages(app);
  await pull(app);
  await page.getByTestId('refresh-spinner').waitFor();
  await page.getByTestId('refresh-spinner').waitFor({ state: 'hidden' });
  expect(await countPages(app)).toBe(pages + 1);
});
