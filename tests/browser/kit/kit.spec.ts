import { type App, createApp } from '@tests/harness/app';
import { drag, swipe } from '@tests/harness/fingers';
import { serveComponent } from '@tests/harness/serveComponent';

type Page = App['page'];

let address: string;
let stop: () => Promise<unknown>;
beforeAll(async () => {
  ({ address, stop } = await serveComponent('tests/browser/kit/KitParts.tsx'));
}, 120_000);
afterAll(() => stop());

async function open(): Promise<Page> {
  const { page } = await createApp();
  await page.goto(address);
  await page.getByText('Chosen: nothing').waitFor();
  return page;
}

const left = (y: number) => ({ x: 60, y });
const right = (y: number) => ({ x: 330, y });

const WAYS = [
  ['finger', swipe],
  ['mouse', drag],
] as const;

test.each(WAYS)(
  'a carousel turns by %s, a page at a time, and a drag presses nothing',
  async (_name, move) => {
    const page = await open();
    const pages = page.getByLabel('Pages');
    const list = await pages.elementHandle();
    const waitForPage = (shown: number) =>
      page.waitForFunction((at) => at.list?.scrollLeft === at.shown * (at.list?.clientWidth ?? 0), {
        list,
        shown,
      });
    for (const [from, to, shown] of [
      [right(120), left(120), 1],
      [right(120), left(120), 2],
      [left(120), right(120), 1],
    ] as const) {
      await move(page, from, to);
      await waitForPage(shown);
    }
    expect(await page.getByText('Chosen:').textContent()).toBe('Chosen: nothing');
    await pages.getByRole('button', { name: 'Cape' }).click();
    await page.getByText('Chosen: Cape').waitFor();
  },
);

test.each(WAYS)('a free row runs on after the %s', async (_name, move) => {
  const page = await open();
  await move(page, right(350), left(350));
  const row = await page.getByLabel('Row').elementHandle();
  await page.waitForFunction((list) => list && list.scrollLeft > 300, row);
});

test('a finger that goes up and down on a carousel scrolls the screen', async () => {
  const page = await open();
  await swipe(page, { x: 200, y: 220 }, { x: 210, y: 60 });
  const screen = await page.getByLabel('Screen').elementHandle();
  await page.waitForFunction((around) => around && around.scrollTop > 100, screen);
  expect(await page.getByLabel('Pages').evaluate(({ scrollLeft }) => scrollLeft)).toBe(0);
});

test('a section opens to the height of what is in it, and closes again', async () => {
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
