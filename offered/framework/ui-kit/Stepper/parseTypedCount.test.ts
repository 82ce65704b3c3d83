import { parseTypedCount } from './parseTypedCount';

test.each<[string, string | undefined, number | undefined, number | undefined]>([
  ['40', undefined, undefined, 40],
  ['Qty 40', 'Qty', undefined, 40],
  ['Qty 40', 'Qty', 12, 12],
  ['Q 4', 'Qty', undefined, 4],
  ['2 x 45', '2 x', undefined, 45],
  ['2 45', '2 x', undefined, undefined],
  ['Qty ', 'Qty', undefined, undefined],
  ['0', undefined, 5, 0],
  ['7', undefined, 0, 7],
])(
  'typing %j with the prefix %j and the upper limit %p sets the count to %p',
  (text, prefix, upperLimit, count) => {
    expect(parseTypedCount(text, { prefix, upperLimit })).toBe(count);
  },
);
