import { countStars } from './countStars';

test.each([
  [0, 5, '☆☆☆☆☆'],
  [2.24, 5, '★★☆☆☆'],
  [2.25, 5, '★★½☆☆'],
  [2.75, 5, '★★½☆☆'],
  [2.76, 5, '★★★☆☆'],
  [4.8, 5, '★★★★★'],
  [7, 5, '★★★★★'],
  [-1.5, 5, '☆☆☆☆☆'],
  [7.5, 10, '★★★★★★★½☆☆'],
  [0, 0, ''],
])('%d of %d is %s', (value, base, stars) => {
  const { empty, full, hasHalf } = countStars(value, base);
  expect('★'.repeat(full) + (hasHalf ? '½' : '') + '☆'.repeat(empty)).toBe(stars);
});
