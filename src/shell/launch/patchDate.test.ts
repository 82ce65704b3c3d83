import { patchDate } from './patchDate';

const noon = new Date('2024-03-05T13:07:09Z');

test('dates in a time zone are formatted so that they can be parsed, and other formats are unchanged', () => {
  const otherCalls: Parameters<Date['toLocaleString']>[] = [
    [],
    ['en-US'],
    ['en-GB', { timeZone: 'Asia/Tokyo' }],
    ['en-US', { timeZone: 'Asia/Tokyo', hour12: true }],
  ];
  const format = () => otherCalls.map((args) => noon.toLocaleString(...args));
  const before = format();
  const original = Date.prototype.toLocaleString;
  patchDate();
  const patched = Date.prototype.toLocaleString;
  patchDate();
  expect(Date.prototype.toLocaleString).toBe(patched);
  const inZone = (date: Date, timeZone: string) => date.toLocaleString('en-US', { timeZone });
  expect(inZone(noon, 'Asia/Tokyo')).toBe('2024-03-05 22:07:09');
  expect(inZone(new Date('2024-03-05T15:00:00Z'), 'Asia/Tokyo')).toBe('2024-03-06 00:00:00');
  expect(inZone(new Date(Number.NaN), 'Asia/Tokyo')).toBe('Invalid Date');
  expect(format()).toEqual(before);
  Date.prototype.toLocaleString = original;
});
