import { getPopoverLayout } from './getPopoverLayout';

const createAnchor = (x: number, width: number) => ({ x, y: 60, width, height: 1 });

test.each([
  ['centered without an anchor', 390, undefined, { left: 45, top: 252, width: 300 }],
  ['below its anchor', 390, createAnchor(30, 100), { left: 30, top: 68, width: 300 }],
  ['as wide as its anchor requires', 390, createAnchor(30, 310), { left: 30, width: 336 }],
  ['no wider than the maximum', 800, createAnchor(30, 700), { left: 30, width: 360 }],
  ['within the right edge', 390, createAnchor(300, 70), { left: 78, width: 300 }],
  ['above the bottom edge', 390, { ...createAnchor(30, 100), y: 500 }, { top: 508, maxHeight: 324 }],
  ['as wide as a narrow screen allows', 310, createAnchor(200, 70), { left: 12, width: 286 }],
])('the card is %s', (_name, screenWidth, anchor, expected) => {
  expect(getPopoverLayout(screenWidth, 844, anchor)).toMatchObject(expected);
});
