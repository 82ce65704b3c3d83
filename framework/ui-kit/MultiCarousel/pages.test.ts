import { getPageAfterDrag, getPageAt, layOutPages } from './pages';

test.each([
  ['as many as fit', { width: 390, itemCount: 5 }, { itemWidth: 175, pageCount: 3, pageWidth: 350 }],
  ['one where none fits', { width: 120, itemCount: 5 }, { itemWidth: 175, pageCount: 5, pageWidth: 175 }],
  [
    'one and a part of the next',
    { width: 400, itemCount: 5, itemsPerPage: 1.6 },
    { itemWidth: 250, pageCount: 5, pageWidth: 250 },
  ],
  [
    'two, with an edge on both sides',
    { width: 400, itemCount: 5, itemsPerPage: 2, peekSize: 20, centerMode: true },
    { itemWidth: 180, pageCount: 3, pageWidth: 360 },
  ],
  [
    'one for a number that makes no sense',
    { width: 400, itemCount: 2, itemsPerPage: -1 },
    { itemWidth: 400, pageCount: 2, pageWidth: 400 },
  ],
  [
    'nothing before it is measured',
    { width: 0, itemCount: 5, itemsPerPage: 1, peekSize: 20 },
    { itemWidth: 0, pageCount: 5, pageWidth: 0 },
  ],
])('a page contains %s', (_name, input, pages) => {
  expect(layOutPages(input)).toMatchObject(pages);
});

test.each([
  ['a part of an item is left over', { width: 400, itemCount: 5, itemsPerPage: 1.9 }],
  [
    'there is an edge on both sides',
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
  ['far enough', { distance: 81, velocity: 0, from: 1, to: 1 }, 2],
  ['too short', { distance: 79, velocity: 0.5, from: 1, to: 1 }, 1],
  ['short but fast', { distance: 10, velocity: 0.6, from: 1, to: 1 }, 2],
  ['back', { distance: -81, velocity: 0, from: 1, to: 1 }, 0],
  ['back from the first', { distance: 0, velocity: -0.6, from: 0, to: 0 }, 0],
  [
    'back from the end, where two pages begin',
    { distance: -10, velocity: -0.6, from: 3, to: 2, previousPage: 1 },
    1,
  ],
  ['over half a page: one further all the same', { distance: 250, velocity: 0.6, from: 1, to: 2 }, 2],
  ['onto the last page, and no further', { distance: 250, velocity: 0.6, from: 2, to: 3 }, 3],
  ['over several small pages', { distance: 300, velocity: 0, from: 0, to: 3 }, 3],
  ['on from the last', { distance: 0, velocity: 0.6, from: 3, to: 3 }, 0],
  [
    'on from the last, of a row that ends',
    { distance: 0, velocity: 0.6, from: 3, to: 3, staysAtEnd: true },
    3,
  ],
])('the page after a drag: %s', (_name, drag, page) => {
  expect(getPageAfterDrag({ previousPage: Math.max(0, drag.from - 1), ...drag }, 4)).toBe(page);
});
