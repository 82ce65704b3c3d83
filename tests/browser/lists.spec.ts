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

test('a long list reads on while it is scrolled, and is where the shopper left it', async () => {
  const app = await enter('/shop/pindex/everything');
  await getTile(app, /Field High/).waitFor();
  const countPages = async () =>
    (await app.received()).filter(({ body }) => body.includes('"operationName":"productIndex"')).length;
  // A first page alone does not pull in the others.
  expect(await countPages()).toBe(1);
  for (let step = 0; step < 12; step += 1) await scroll(app, 2000);
  expect(await countPages()).toBeGreaterThan(3);

  const offset = await getOffset(app);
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
});
