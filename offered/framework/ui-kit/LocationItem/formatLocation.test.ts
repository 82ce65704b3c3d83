import { formatDistance, formatHours } from './formatLocation';
import { DistanceUnit } from './StoreLocation';

const { Kilometer, Mile } = DistanceUnit;

test.each([
  [2.5, Mile, undefined, '2.5 mi'],
  [1, Kilometer, undefined, '1 km'],
  [1, Mile, 'full', '1 mile'],
  [0, Mile, 'full', '0 miles'],
  [2, Kilometer, 'full', '2 kilometers'],
])('%d in %ss, %s, is "%s"', (value, unit, format, text) => {
  expect(formatDistance({ unit, value }, format)).toBe(text);
});

/** The given time on a Wednesday. */
const at = (time: string) => new Date(`2026-12-23T${time}:00`);

test.each([
  ['1', 'Open 9:30 AM to 9 PM'],
  [undefined, 'Open 9:30 AM to 9 PM'],
  ['2', 'Open until 9 PM'],
  ['3', 'Open | Closes 9 PM'],
])('in format %s the hours are "%s"', (format, text) => {
  const hours = [
    { dayOfWeek: 2, open: '8 AM', close: '8 PM' },
    { dayOfWeek: 3, open: '9:30 AM', close: '9 PM' },
    { dayOfWeek: 3, open: '7 AM', close: '7 PM' },
  ];
  expect(formatHours(hours, at('10:00'), format)).toBe(text);
  expect(formatHours(hours.slice(0, 1), at('10:00'), format)).toBe('');
});

test.each([
  ['9:00 AM', '9:00 PM', { '08:59': false, '09:00': true, '21:00': true, '21:01': false }],
  ['12:00 PM', '6 PM', { '11:59': false, '12:30': true }],
  ['12:00 AM', '11 AM', { '00:00': true, '11:01': false }],
  ['6:00 PM', '2:00 AM', { '17:59': false, '23:00': true, '02:00': true, '02:01': false }],
  ['9:00 AM', '12:00 AM', { '08:59': false, '23:59': true }],
  ['9:00 AM', '9:30', { '21:30': true, '21:31': false }],
  ['9:00 AM', '21:30', { '21:30': true, '21:31': false }],
  ['9:00 AM', '24:00', { '08:59': false, '23:59': true }],
])('a store that opens at %s and closes at %s is open at %j', (open, close, times) => {
  const hours = [{ dayOfWeek: 3, open, close }];
  const formatted = Object.keys(times).map((time) => [
    time,
    formatHours(hours, at(time), '3').startsWith('Open'),
  ]);
  expect(Object.fromEntries(formatted)).toEqual(times);
});
