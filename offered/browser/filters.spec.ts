import type { App } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';

type Page = App['page'];

const open = componentPage('/offered/browser/FilterListParts.tsx');

const tap = (page: Page, name: string) => page.getByRole('button', { exact: true, name }).tap();

test('filters open in place, and a selection that is not applied is discarded', async () => {
  const page = await open();
  const color = page.getByRole('button', { name: /^Color/ });
  const chooseColors = async () => {
    await tap(page, 'Filters in One List');
    await color.tap();
    for (const name of ['Ecru', 'Red']) await page.getByRole('checkbox', { name }).first().tap();
    await color.getByText('Red, Ecru').waitFor();
  };
  await chooseColors();
  await page.keyboard.press('Escape');
  await chooseColors();
  await tap(page, 'APPLY');
  await page.getByText('Shown: {"Color":["ecru","red"]}', { exact: true }).waitFor();
});

test('the keyboard skips the values of a closed filter', async () => {
  const page = await open();
  await tap(page, 'Filters in One List');
  const waitForFocus = (name: string) =>
    page.getByRole('button', { exact: true, name }).and(page.locator(':focus')).waitFor();
  await page.getByRole('button', { exact: true, name: 'Color' }).focus();
  await page.keyboard.press('Tab');
  await waitForFocus('Detail 1');
});

test('a long list of options opens at the selected one', async () => {
  const page = await open();
  await tap(page, 'Size 12');
  const list = page.getByRole('radiogroup');
  await page.waitForFunction((rows) => rows?.scrollTop === 550, await list.elementHandle());
  await page.getByRole('radio', { name: 'Size 14' }).tap();
  await page.getByRole('button', { name: 'Size 14' }).waitFor();
});
