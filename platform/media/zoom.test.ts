/*
 * Checks the zoom arithmetic without rendering anything: a zoom and a gesture go through
 * `applyGesture` for a square image in a portrait box, and the returned scale and offsets are
 * compared.
 */
import { applyGesture, getDoubleTapFactor, INITIAL_ZOOM } from './zoom';

const box = { width: 400, height: 800 };
const square = { width: 800, height: 800 };

const zoom = (from: typeof INITIAL_ZOOM, gesture: Parameters<typeof applyGesture>[1]) =>
  applyGesture(from, gesture, square, box);

test('the point under the fingers stays in place while the image grows', () => {
  // The focus keeps its place because x becomes 50 - 50 * 3 = -100, within the limit of 400.
  expect(zoom(INITIAL_ZOOM, { factor: 3, focus: { x: 50, y: 0 } })).toEqual({ scale: 3, x: -100, y: 0 });
});

test('an image can be enlarged up to four times, and not reduced', () => {
  expect(zoom(INITIAL_ZOOM, { factor: 0.5 }).scale).toBe(1);
  expect(zoom(INITIAL_ZOOM, { factor: 9 }).scale).toBe(4);
});

test('an image cannot be moved out of its box', () => {
  const translation = { x: 9999, y: 9999 };
  // Unenlarged, the square is 400 wide and high, so neither axis has room and the whole movement
  // is dropped.
  expect(zoom(INITIAL_ZOOM, { translation })).toEqual(INITIAL_ZOOM);
  // At three times its size, the square is 1200 wide and high: 400 too much on each side, and 200 above and below.
  expect(zoom({ ...INITIAL_ZOOM, scale: 3 }, { translation })).toEqual({ scale: 3, x: 400, y: 200 });
});

test('a double tap enlarges, and the next one shows the whole image again', () => {
  const enlarged = zoom(INITIAL_ZOOM, { factor: getDoubleTapFactor(INITIAL_ZOOM) });
  expect(enlarged.scale).toBe(2);
  // The factor is now 1 / 2, which brings the scale back to 1.
  expect(zoom(enlarged, { factor: getDoubleTapFactor(enlarged) })).toEqual(INITIAL_ZOOM);
});
