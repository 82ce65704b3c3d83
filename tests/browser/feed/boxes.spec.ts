import { componentPage } from '@tests/harness/componentPage';
import { findUnreadableOnPhone } from '../phoneLayout/compareWithPhone';

const open = componentPage('feed/Boxes.tsx');

/** The kinds of block that only contain others, or show a service's data. */
const WITHOUT_SAMPLE = [
  'CreateContent',
  'GridWall',
  'InboxWrapper',
  'ProductCarousel',
  'story',
  'WhiteInboxWrapper',
];

test.each(['post', 'card', 'container', 'banner', 'narrowBox', 'column', 'row', 'picture'])(
  'in a %s, the text and images of all blocks are completely visible on a narrow phone',
  async (box) => {
    const page = await open();
    await page.setViewportSize({ width: 360, height: 780 });
    await page.goto(`${page.url()}?box=${box}`);
    await page.getByTestId('Text').first().waitFor();
    expect(await findUnreadableOnPhone(page)).toEqual([]);
  },
);

test('every kind of block has a sample', async () => {
  const page = await open();
  const kinds = (await page.getByTestId('kinds').getAttribute('aria-label'))?.split(' ');
  const renderedKinds = await page
    .locator('[data-testid]')
    .evaluateAll((samples) => samples.map((sample) => sample.dataset.testid));
  expect(kinds?.filter((kind) => !renderedKinds.includes(kind))).toEqual(WITHOUT_SAMPLE);
});
