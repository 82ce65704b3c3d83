import { formatTime, formatWithTimezone } from './appTimezone';
import type { DateInput } from './dateValue';
import {
  add,
  type DateUnit,
  formatDate,
  formatInTimezone,
  getTimezoneAbbreviation,
  isBefore,
  isValidDate,
  isValidStrict,
  subtract,
  toDate,
  toISOString,
  toUTCStartOfDayDate,
} from './operations';

const EVENING = '2025-03-05T19:07:00';

test('dates are formatted by tokens, in English', () => {
  const tokens = 'YYYY YY MMMM MM M DD D Do dddd ddd hh h mm A a l';
  expect(formatDate(EVENING, tokens)).toBe(
    '2025 25 March 03 3 05 5 5th Wednesday Wed 07 7 07 PM pm 3/5/2025',
  );
  expect([1, 2, 3, 11, 12, 13, 22].map((day) => formatDate(new Date(2025, 0, day), 'Do'))).toEqual([
    '1st',
    '2nd',
    '3rd',
    '11th',
    '12th',
    '13th',
    '22nd',
  ]);
  expect(formatDate('2025-03-05T00:30:00', 'h:mm A')).toBe('12:30 AM');
});

test('a date without a time is local midnight, but midnight UTC if UTC is requested', () => {
  expect(formatDate('1990-05-01', 'MM/DD/YYYY h A')).toBe('05/01/1990 12 AM');
  expect(toDate('1990-05-01')).toEqual(new Date(1990, 4, 1));
  expect(toDate('05/01/1990', 'MM/DD/YYYY', true)).toEqual(new Date(1990, 4, 1));
  expect(toUTCStartOfDayDate('1990-05-01').toISOString()).toBe('1990-05-01T00:00:00.000Z');
  expect(toUTCStartOfDayDate('05/01/1990', 'MM/DD/YYYY').toISOString()).toBe('1990-05-01T00:00:00.000Z');
  expect(toUTCStartOfDayDate(new Date('1990-05-01T23:59:00Z')).toISOString()).toBe(
    '1990-05-01T00:00:00.000Z',
  );
  expect(formatTime('1990-05-01', 'Asia/Tokyo')).toBe('May 1, 9:00 AM');
});

test.each<[string, DateInput, number | string, DateUnit, string | undefined, string]>([
  ['a month, to a shorter month', '2025-01-31T10:00', '1', 'month', undefined, '2025-02-28 10:00'],
  ['weeks', '2025-03-05T10:00', 2, 'weeks', undefined, '2025-03-19 10:00'],
  ['a day, when the clocks go forward', '2025-03-08 12:00', 1, 'day', 'America/New_York', '2025-03-09 12:00'],
  [
    '24 hours, when the clocks go forward',
    '2025-03-08 12:00',
    24,
    'hours',
    'America/New_York',
    '2025-03-09 13:00',
  ],
  [
    'a day, to a time that the clocks skip',
    '2025-03-29 02:30',
    1,
    'day',
    'Europe/Berlin',
    '2025-03-30 03:30',
  ],
])('adding: %s', (_name, date, amount, unit, zone, expected) => {
  const shifted = add(date, amount, unit, zone);
  expect(formatDate(shifted, 'YYYY-MM-DD HH:mm')).toBe(expected);
  expect(isBefore(date, shifted, zone)).toBe(true);
});

test('a missing date means now, and `subtract` reverses `add`', () => {
  const now = Date.now();
  expect(toDate(add(undefined, 5, 'minutes')).getTime() - now).toBeGreaterThanOrEqual(300_000);
  expect(toDate(add(undefined, 5, 'minutes')).getTime() - now).toBeLessThan(310_000);
  expect(toDate(subtract(add(EVENING, 3, 'days'), '3', 'days'))).toEqual(new Date(EVENING));
  expect(toISOString()).toMatch(/^\d{4}-\d\d-\d\dT\d\d:\d\d:\d\d\.\d{3}Z$/);
});

test.each([
  ['2025-03-05T19:07:00Z', 'Asia/Tokyo', 'March 6, 4:07 AM'],
  ['2025-03-05T15:00:00Z', 'Asia/Tokyo', 'March 6, 12:00 AM'],
  // The clocks in New York skip this time, and a device there must still show it for Tokyo.
  ['2025-03-08T17:30:00Z', 'Asia/Tokyo', 'March 9, 2:30 AM'],
  ['2025-07-05T19:07:00Z', 'America/New_York', 'July 5, 3:07 PM'],
])('%s in %s is %s', (instant, zone, expected) => {
  expect(formatInTimezone(instant, zone, 'MMMM D, h:mm A')).toBe(expected);
  const wallClock = formatInTimezone(instant, zone, 'YYYY-MM-DD HH:mm');
  expect(toDate(wallClock, undefined, false, zone)).toEqual(new Date(instant));
  expect(toDate(wallClock, 'YYYY-MM-DD HH:mm', false, zone)).toEqual(new Date(instant));
});

test('invalid dates are reported as invalid, and only `toISOString` throws', () => {
  for (const invalidDate of ['', 'soon', null, Number.NaN]) {
    expect(isValidDate(invalidDate)).toBe(false);
    expect(isBefore(invalidDate, EVENING)).toBe(false);
    expect(isBefore(EVENING, invalidDate, 'Asia/Tokyo')).toBe(false);
    expect(formatInTimezone(invalidDate, 'Asia/Tokyo', 'l')).toBe('Invalid Date');
    expect(() => toISOString(invalidDate)).toThrow();
  }
  expect(isValidDate()).toBe(true);
  expect(['', null, 'soon'].map((date) => formatWithTimezone(date, 'Asia/Tokyo'))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('strict parsing accepts only real days in exactly the given format', () => {
  const dates = ['02/03/2000', '2/3/2000', '02/30/2000', '02/03/2000 '];
  expect(dates.map((date) => isValidStrict(date, 'MM/DD/YYYY'))).toEqual([true, false, false, false]);
});

test('a time zone has its abbreviation at that date, or its identifier', () => {
  expect(getTimezoneAbbreviation('America/New_York', '2025-01-01')).toBe('EST');
  expect(getTimezoneAbbreviation('America/New_York', '2025-07-01')).toBe('EDT');
  expect(getTimezoneAbbreviation('Asia/Tokyo')).toBe('GMT+9');
  expect(getTimezoneAbbreviation('Moon/Crater')).toBe('Moon/Crater');
});

test('a date after a clock change has the abbreviation of that day', () => {
  expect(formatWithTimezone('2026-03-28T10:00:00Z', 'Europe/London')).toBe('March 28, 10:00 AM GMT');
  expect(formatWithTimezone('2026-03-29T09:00:00Z', 'Europe/London')).toBe('March 29, 10:00 AM GMT+1');
});
