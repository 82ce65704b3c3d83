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

  await tap(page, 'APPLY');
  await waitForRefinements(page, { Color: ['red'], 'Detail 20': ['sand'] });

  await tap(page, 'Filter');
  await tap(page, 'Clear All');
  await waitForRefinements(page, {});
});

test('a list is sorted with one tap', async () => {
  const page = await open();
  await tap(page, 'Sort');
  await page.getByRole('radio', { name: 'Cheapest First' }).tap();
  await page.getByText('Sorted: Cheapest First').waitFor();
});
