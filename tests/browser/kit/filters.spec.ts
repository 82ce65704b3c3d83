import type { App } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';

type Page = App['page'];

const openPage = componentPage('kit/FilterParts.tsx');

async function open(): Promise<Page> {
  const page = await openPage();
  await waitForRefinements(page, {});
  return page;
}

const waitForRefinements = (page: Page, refinements: Record<string, string[]>) =>
  page.getByText(`Shown: ${JSON.stringify(refinements)}`, { exact: true }).waitFor();
const tap = (page: Page, name: string) => page.getByRole('button', { exact: true, name }).tap();
const tapValue = (page: Page, name: string) => page.getByRole('checkbox', { name }).tap();

test('a shopper filters a list by several filters, and clears them all', async () => {
  const page = await open();
  await tap(page, 'Filter');
  await tap(page, 'Color');
  for (const name of ['Navy', 'Red', 'Navy']) await tapValue(page, name);
  await tap(page, 'Color');

  // The list of filters must keep its scroll position.
  const last = page.getByRole('button', { name: 'Detail 20' });
  await last.scrollIntoViewIfNeeded();
  const position = await last.boundingBox();
  await last.tap();
  await tapValue(page, 'Sand');
  await tap(page, 'Detail 20');
  expect(await last.boundingBox()).toEqual(position);

  await tap(page, 'Done');
  await waitForRefinements(page, { Color: ['red'], 'Detail 20': ['sand'] });

  await tap(page, 'Filter');
  await tap(page, 'Clear All');
  await tap(page, 'Done');
  await waitForRefinements(page, {});
});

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
  await waitForRefinements(page, { Color: ['ecru', 'red'] });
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

test('a list is sorted with one tap', async () => {
  const page = await open();
  await tap(page, 'Sort');
  await page.getByRole('radio', { name: 'Cheapest First' }).tap();
  await page.getByText('Sorted: Cheapest First').waitFor();
});

test('a long list of options opens at the selected one', async () => {
  const page = await open();
  await tap(page, 'Size 12');
  const list = page.getByRole('radiogroup');
  await page.waitForFunction((rows) => rows?.scrollTop === 550, await list.elementHandle());
  await page.getByRole('radio', { name: 'Size 14' }).tap();
  await page.getByRole('button', { name: 'Size 14' }).waitFor();
});
