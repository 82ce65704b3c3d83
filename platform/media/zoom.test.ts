import { applyGesture, getDoubleTapFactor, WHOLE } from './zoom';

const box = { width: 400, height: 800 };
const square = { width: 800, height: 800 };

const zoom = (from: typeof WHOLE, gesture: Parameters<typeof applyGesture>[1]) =>
  applyGesture(from, gesture, square, box);

test('the point under the fingers stays in place while the image grows', () => {
  expect(zoom(WHOLE, { factor: 3, focus: { x: 50, y: 0 } })).toEqual({ scale: 3, x: -100, y: 0 });
});

test('an image can be enlarged up to four times, and not reduced', () => {
  expect(zoom(WHOLE, { factor: 0.5 }).scale).toBe(1);
  expect(zoom(WHOLE, { factor: 9 }).scale).toBe(4);
});

test('an image cannot be moved out of its box', () => {
  const translation = { x: 9999, y: 9999 };
  expect(zoom(WHOLE, { moved: translation })).toEqual(WHOLE);
  // At three times its size, the square is 1200 wide and high: 400 too much on each side, and 200 above and below.
  expect(zoom({ ...WHOLE, scale: 3 }, { moved: translation })).toEqual({ scale: 3, x: 400, y: 200 });
});

test('a double tap enlarges, and the next one shows the whole image again', () => {
  const enlarged = zoom(WHOLE, { factor: getDoubleTapFactor(WHOLE) });
  expect(enlarged.scale).toBe(2);
  expect(zoom(enlarged, { factor: getDoubleTapFactor(enlarged) })).toEqual(WHOLE);
});
