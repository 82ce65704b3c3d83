import type { App } from '@tests/harness/app';
import { openAs } from '@tests/harness/signIn';

/** Taps twice in the same place, as a hurried finger does. */
async function tapTwice({ page }: App, name: string): Promise<void> {
  const box = await page.getByRole('button', { name }).first().boundingBox();
  if (!box) throw new Error(`"${name}" can't be seen.`);
  const [x, y] = [box.x + box.width / 2, box.y + box.height / 2];
  const tap = () => page.touchscreen.tap(x, y);
  // A finger does not wait for the page.
  const first = tap();
  await page.waitForTimeout(180);
  await Promise.all([first, tap()]);
  await page.waitForTimeout(600);
}

const getPath = ({ page }: App) => new URL(page.url()).pathname;
const goBack = ({ page }: App) => page.getByRole('button', { name: 'Go Back Button' }).last().click();

async function readChoices({ page }: App): Promise<string[]> {
  await page.getByRole('checkbox', { name: 'Mens', exact: true }).waitFor();
  return page.getByRole('checkbox', { checked: true }).allInnerTexts();
}

test('the second of two quick taps reaches nothing on the screen that came up', async () => {
  const app = await openAs('june', '/account/details');
  await tapTwice(app, 'My Preferences');
  const choices = await readChoices(app);
  await goBack(app);
  await app.page.getByRole('button', { name: 'My Preferences' }).click();
  expect(choices).toEqual(await readChoices(app));
  await goBack(app);

  await app.page.getByRole('button', { name: 'Personal Details' }).click();
  await app.page.getByRole('button', { name: 'Update' }).waitFor();
  await tapTwice(app, 'Go Back Button');
  expect(getPath(app)).toBe('/account/details');
});
