/*
 * Checks the ratio for valid counts, and that counts out of range, 0 of 0 and non-numbers give 0.
 */
import { getProgressRatio } from './getProgressRatio';

test.each([
  [3, 5, 0.6],
  [5, 5, 1],
  [0, 5, 0],
  [6, 5, 0],
  [-1, 5, 0],
  [0, 0, 0],
  ['3', 5, 0],
  [undefined, 5, 0],
])('a progress of %s out of %s has the ratio %d', (current, required, ratio) => {
  expect(getProgressRatio(current, required)).toBe(ratio);
});
