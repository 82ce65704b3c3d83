import { formatDrawingTime } from './drawingFormatters';

test.each([
  ['2026-04-05T15:30:00Z', '4:30pm Apr 5, 2026'],
  ['2026-04-05T15:00:00Z', '4pm Apr 5, 2026'],
  ['soon', undefined],
  [null, undefined],
])('formats the time %s as "%s"', (endAt, text) => {
  expect(formatDrawingTime(endAt, 'Europe/London')).toBe(text);
});
