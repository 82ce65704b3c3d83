import type { App } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';

type Page = App['page'];

const openPage = componentPage('/offered/browser/SearchParts.tsx');

async function open(): Promise<Page> {
  const page = await openPage();
  await page.getByText('Chosen: nothing').waitFor();
  return page;
}

const press = (page: Page, name: string) => page.getByRole('button', { exact: true, name }).click();

/** Returns the labels of the search results' buttons. */
const listRows = (page: Page) => page.getByRole('button', { name: /^Search / }).allInnerTexts();

/** Opens the search, whose field is focused immediately, and types a text. */
async function search(page: Page, text: string): Promise<void> {
  await press(page, 'Find a Coat');
  await page.locator('[aria-label="search bar"]:focus').waitFor();
  await page.keyboard.type(text);
}

test('past searches are listed, also after a restart, until they are cleared', async () => {
  const page = await open();
  await search(page, 'wool cape');
  await page.keyboard.press('Enter');
  await page.getByText('Chosen: wool cape').waitFor();

  await search(page, 'coat');
  expect(await listRows(page)).toEqual(['Trench Coat', 'Duffle Coat']);
  await press(page, 'Search Duffle Coat');
  await page.getByText('Chosen: Duffle Coat').waitFor();

  await page.reload();
  await press(page, 'Find a Coat');
  await press(page, 'Search wool cape');
  await page.getByText('Chosen: wool cape').waitFor();

  await press(page, 'Find a Coat');
  await page.getByText('RECENT SEARCHES:').waitFor();
  expect(await listRows(page)).toEqual(['wool cape', 'Duffle Coat']);
  await press(page, 'Clear Recent Search');
  await page.getByText('RECENT SEARCHES:').waitFor({ state: 'detached' });
  await page.reload();
  await press(page, 'Find a Coat');
  await page.locator('[aria-label="search bar"]:focus').waitFor();
  expect(await listRows(page)).toEqual([]);
});

const CANCEL = 'Cancel search';
const getButton = (page: Page, name: string) => page.getByRole('button', { name });

/** Waits until the cancel button has this width. */
const waitForWidth = async (page: Page, width: number) =>
  page.waitForFunction((at) => at.button?.getBoundingClientRect().width === at.width, {
    button: await getButton(page, CANCEL).elementHandle(),
    width,
  });

const pressSlowly = (page: Page, name: string) => getButton(page, name).click({ delay: 400 });

async function pressByKey(page: Page, name: string): Promise<void> {
  await getButton(page, name).focus();
  // Long enough to see that the button stays open when the field loses focus.
  await page.waitForTimeout(400);
  await waitForWidth(page, 75);
  await page.keyboard.press('Enter');
}

test.each([
  ['a slow press', pressSlowly, CANCEL, 'no store'],
  ['the keyboard', pressByKey, CANCEL, 'no store'],
  ['a slow press on another button', pressSlowly, 'Look Up', 'Boston'],
])('the cancel button opens with its field and closes after %s', async (_name, leave, button, selected) => {
  const page = await open();
  await waitForWidth(page, 0);
  await page.getByLabel('Stores').fill('Boston');
  await waitForWidth(page, 75);
  await leave(page, button);
  await page.getByText(`Chosen: ${selected}`).waitFor();
  expect(await page.getByLabel('Stores').inputValue()).toBe('');
  await waitForWidth(page, 0);
});
