import type { App } from '@tests/harness/app';
import { componentPage } from '@tests/harness/componentPage';
import { drag, moveFingers, swipe } from '@tests/harness/gestures';

type Page = App['page'];

const openPage = componentPage('kit/KitParts.tsx');

async function open(): Promise<Page> {
  const page = await openPage();
  await page.getByText('Chosen: nothing').waitFor();
  return page;
}

const left = (y: number) => ({ x: 60, y });
const right = (y: number) => ({ x: 330, y });

const INPUT_DEVICES = [
  ['finger', swipe],
  ['mouse', drag],
] as const;

test.each(INPUT_DEVICES)(
  'a carousel turns by %s, a page at a time, and a drag presses nothing',
  async (_name, move) => {
    const page = await open();
    const pages = page.getByLabel('Pages');
    const list = await pages.elementHandle();
    const waitForPage = (pageIndex: number) =>
      page.waitForFunction(
        (expected) => expected.list?.scrollLeft === expected.pageIndex * (expected.list?.clientWidth ?? 0),
        {
          list,
          pageIndex,
        },
      );
    for (const [from, to, pageIndex] of [
      [right(120), left(120), 1],
      [right(120), left(120), 2],
      [left(120), right(120), 1],
    ] as const) {
      await move(page, from, to);
      await waitForPage(pageIndex);
    }
    expect(await page.getByText('Chosen:').textContent()).toBe('Chosen: nothing');
    await pages.getByRole('button', { name: 'Cape' }).click();
    await page.getByText('Chosen: Cape').waitFor();
  },
);

test('a long row can be turned to a distant page', async () => {
  const page = await open();
  await page.getByRole('button', { name: 'Go Far' }).tap();
  await page.getByText('Page: 151').waitFor();
  await page.getByText('Picture 151', { exact: true }).waitFor();
});

test('spreading two fingers on a carousel does not turn it', async () => {
  const page = await open();
  const pages = page.getByLabel('Pages');
  await pages.evaluate((list) => list.addEventListener('scroll', () => list.setAttribute('title', 'moved')));
  await moveFingers(page, [left(120), { x: 10, y: 120 }], [{ x: 100, y: 120 }, right(120)]);
  await moveFingers(page, [{ x: 100, y: 120 }, left(120)], [left(120), right(120)]);
  expect(await pages.getAttribute('title')).toBeNull();
});

test.each([
  // How far a row glides after a swipe depends on the browser.
  ['a finger scrolls a row that doesn’t snap', swipe, 200],
  ['the mouse scrolls a row that doesn’t snap', drag, 200],
] as const)('%s', async (_name, move, minOffset) => {
  const page = await open();
  await move(page, right(350), left(350));
  const row = await page.getByLabel('Row').elementHandle();
  await page.waitForFunction((expected) => expected.row && expected.row.scrollLeft > expected.minOffset, {
    minOffset,
    row,
  });
});

test('a vertical swipe on a carousel scrolls the screen', async () => {
  const page = await open();
  await swipe(page, { x: 200, y: 220 }, { x: 210, y: 60 });
  const screen = await page.getByLabel('Screen').elementHandle();
  await page.waitForFunction((element) => element && element.scrollTop > 100, screen);
  expect(await page.getByLabel('Pages').evaluate(({ scrollLeft }) => scrollLeft)).toBe(0);
});

test('a section opens to the height of its content, and closes again', async () => {
  const page = await open();
  const title = page.getByRole('button', { name: 'Details' });
  const section = await title.elementHandle();
  const waitForHeight = (height: number) =>
    page.waitForFunction((at) => at.section?.nextElementSibling?.clientHeight === at.height, {
      height,
      section,
    });
  await waitForHeight(0);
  await title.click();
  await waitForHeight(130);
  await title.click();
  await waitForHeight(0);
});

test.each<[string, (page: Page) => Promise<unknown>]>([
  ['a press beside it', (page) => page.mouse.click(200, 100)],
  ['the back button', (page) => page.goBack()],
])('a sheet slides in from the bottom, and %s closes it', async (_name, close) => {
  const page = await open();
  await page.getByRole('button', { name: 'Size Chart' }).click();
  const sheet = page.getByText('Chest 96 cm');
  await page.waitForFunction(
    (text) => text && text.getBoundingClientRect().top === innerHeight - 300,
    await sheet.elementHandle(),
  );
  await close(page);
  await sheet.waitFor({ state: 'detached' });
});
