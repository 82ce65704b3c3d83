import { getPageAfterDrag, getPageAt, layOutPages } from './pages';

test.each([
  ['as many items as fit', { width: 390, itemCount: 5 }, { itemWidth: 175, pageCount: 3, pageWidth: 350 }],
  ['one item if none fits', { width: 120, itemCount: 5 }, { itemWidth: 175, pageCount: 5, pageWidth: 175 }],
  [
    'one item and a part of the next',
    { width: 400, itemCount: 5, itemsPerPage: 1.6 },
    { itemWidth: 250, pageCount: 5, pageWidth: 250 },
  ],
  [
    'two items, with the edges of their neighbors',
    { width: 400, itemCount: 5, itemsPerPage: 2, peekSize: 20, centerMode: true },
    { itemWidth: 180, pageCount: 3, pageWidth: 360 },
  ],
  [
    'one item if `itemsPerPage` is invalid',
    { width: 400, itemCount: 2, itemsPerPage: -1 },
    { itemWidth: 400, pageCount: 2, pageWidth: 400 },
  ],
  [
    'items without a width until the carousel is measured',
    { width: 0, itemCount: 5, itemsPerPage: 1, peekSize: 20 },
    { itemWidth: 0, pageCount: 5, pageWidth: 0 },
  ],
])('a page contains %s', (_name, input, pages) => {
  expect(layOutPages(input)).toMatchObject(pages);
});

test.each([
  ['`itemsPerPage` is a fraction', { width: 400, itemCount: 5, itemsPerPage: 1.9 }],
  [
    'the edges of its neighbors are visible',
    { width: 400, itemCount: 7, itemsPerPage: 2, peekSize: 20, centerMode: true },
  ],
])('the last page is current at the end of the row, even if %s', (_name, input) => {
  const pages = layOutPages(input);
  const contentWidth = input.itemCount * pages.itemWidth;
  expect(getPageAt(contentWidth - 400, contentWidth, pages)).toBe(pages.pageCount - 1);
  expect(getPageAt(0, contentWidth, pages)).toBe(0);
  expect(getPageAt(pages.pageWidth * 1.4, contentWidth, pages)).toBe(1);
});

test.each([
  ['forward, far enough', { distance: 81, velocity: 0, from: 1, to: 1 }, 2],
  ['forward, but too short', { distance: 79, velocity: 0.5, from: 1, to: 1 }, 1],
  ['forward, short but fast', { distance: 10, velocity: 0.6, from: 1, to: 1 }, 2],
  ['back, far enough', { distance: -81, velocity: 0, from: 1, to: 1 }, 0],
  ['back from the first page', { distance: 0, velocity: -0.6, from: 0, to: 0 }, 0],
  [
    'back from the end, where the last two pages begin',
    { distance: -10, velocity: -0.6, from: 3, to: 2, previousPage: 1 },
    1,
  ],
  ['forward over half a page', { distance: 250, velocity: 0.6, from: 1, to: 2 }, 2],
  ['forward to the last page', { distance: 250, velocity: 0.6, from: 2, to: 3 }, 3],
  ['forward over several small pages', { distance: 300, velocity: 0, from: 0, to: 3 }, 3],
  ['forward from the last page, which wraps around', { distance: 0, velocity: 0.6, from: 3, to: 3 }, 0],
  [
    'forward from the last page, with `staysAtEnd`',
    { distance: 0, velocity: 0.6, from: 3, to: 3, staysAtEnd: true },
    3,
  ],
])('returns the page after a drag %s', (_name, drag, page) => {
  expect(getPageAfterDrag({ previousPage: Math.max(0, drag.from - 1), ...drag }, 4)).toBe(page);
});
