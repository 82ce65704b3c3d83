import { componentPage } from '@tests/harness/componentPage';
import { compareWithPhone } from '../phoneLayout/compareWithPhone';

const open = componentPage('feed/PositionedPosts.tsx');

/** Left, top, width and height in the post. What depends on the fonts is left out. */
type Box = [left?: number, top?: number, width?: number, height?: number];

const expectedBoxes: [post: string, text: string, box: Box][] = [
  ['an image that fills a card', 'Logo', [10, 10, 340, 100]],
  ['an image that fills a container', 'Logo', [0, 0, 360, 120]],
  ['a logo as wide as it is high', 'Logo', [0, 0, 44, 44]],
  ['a logo with a share of a row', 'Logo', [0, 0, 108, 44]],
  ['a logo in the middle', 'Logo', [90, 0, 180, 44]],
  ['a logo in a narrow card', 'Logo', [0, 0, 100, 44]],
  ['a text at the bottom', 'Linen', [0, 100]],
  ['a text centered above the covered bottom of its image', 'Linen', [0, 20]],
  ['a button under a text that grows', 'Shop', [undefined, 100]],
  ['a box that takes the rest of a card', 'Shop', [undefined, 100]],
  ['two texts that share the row of a card', 'Wool', [180, 0]],
  ['two images in the row of a card', 'Logo', [0, 0, 180, 44]],
  ['a text with half of a centered card', 'Linen', [90, 0, 180]],
  ['a title and its link in a narrow card', 'All of the new arrivals', [75, 0, 75]],
  ['a text after a title and its link', 'Wool', [300, 0, 60]],
  ['a text above the button of a narrow card', 'Shop', [undefined, 28]],
  ['an icon in the middle of a box that begins at the left', 'Linen', [130, 0]],
  ['an icon at the right', 'Linen', [300]],
  ['a title at the right', 'Linen', [300]],
  ['a text and its button at the right', 'Linen', [232]],
  ['a button beside a long text', 'Washed twice, and as soft as the finest wool', [40, undefined, 60]],
  ['a banner lower than its content', '', [0, 0, 360, 88]],
  ['a word beside a short button', 'Accessories', [undefined, 0, undefined, 20]],
];

test('every element of a post has the position and size that its editor has set', async () => {
  const page = await open();
  await page.setViewportSize({ width: 360, height: 780 });
  await page.getByLabel(expectedBoxes[0]?.[0] ?? '').waitFor();
  const actual = await Promise.all(
    expectedBoxes.map(async ([name, text, expectedBox]) => {
      const post = page.getByLabel(name, { exact: true });
      const element = post
        .getByLabel(text, { exact: true })
        .or(post.getByAltText(text, { exact: true }))
        .or(post.getByText(text, { exact: true }))
        .first();
      const [container, box] = await Promise.all([post.boundingBox(), (text ? element : post).boundingBox()]);
      if (!container || !box) return [name, text, undefined];
      const actualBox = [box.x - container.x, box.y - container.y, box.width, box.height];
      return [name, text, expectedBox.map((length, side) => length && Math.round(actualBox[side] ?? 0))];
    }),
  );
  expect(actual).toEqual(expectedBoxes);
  expect(await compareWithPhone(page)).toEqual([]);
});
