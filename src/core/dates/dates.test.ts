/*
 * Checks parsing, formatting, comparison and arithmetic of dates against literal results. Strings
 * without a zone are read as the device's local time, while those ending in Z are fixed instants
 * that are shown in a zone passed by the test. Invalid input goes through the same functions,
 * which must pass it on without throwing unless stated.
 */
import { formatTime, formatWithTimezone } from './appTimezone';
import {
  formatDate,
  formatInTimezone,
  getTimezoneAbbreviation,
  isBefore,
  isValidDate,
  isValidStrict,
  subtractWeeks,
  toDate,
  toISOString,
  toUTCStartOfDayDate,
} from './operations';

const EVENING = '2025-03-05T19:07:00';

test('dates are formatted by tokens, in English', () => {
  // Single-digit parts reveal the padding: `MM` gives 03 and `M` gives 3.
  const tokens = 'YYYY YY MMMM MM M DD D Do dddd ddd hh h mm A a l';
  expect(formatDate(EVENING, tokens)).toBe(
    '2025 25 March 03 3 05 5 5th Wednesday Wed 07 7 07 PM pm 3/5/2025',
  );
  // 11, 12 and 13 take "th" although they end in 1, 2 and 3.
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
  expect(toDate('05/01/1990', 'MM/DD/YYYY')).toEqual(new Date(1990, 4, 1));
  expect(toUTCStartOfDayDate('05/01/1990', 'MM/DD/YYYY').toISOString()).toBe('1990-05-01T00:00:00.000Z');
  // `formatTime` reads the same string as midnight UTC, which is nine hours later on Tokyo's
  // clocks.
  expect(formatTime('1990-05-01', 'Asia/Tokyo')).toBe('May 1, 9:00 AM');
});

test('the same time weeks ago is the same local time, also across daylight saving', () => {
  // Where clocks go forward in between, subtracting 21 times 24 hours would give 18:07 instead.
  expect(subtractWeeks('2025-03-20T19:07:00', 3)).toEqual(new Date('2025-02-27T19:07:00'));
});

// In the second row, 15:00 plus nine hours is exactly midnight, which must be hour 0 of the next
// day.
test.each([
  ['2025-03-05T19:07:00Z', 'Asia/Tokyo', 'March 6, 4:07 AM'],
  ['2025-03-05T15:00:00Z', 'Asia/Tokyo', 'March 6, 12:00 AM'],
  // The clocks in New York skip this time, and a device there must still show it for Tokyo.
  ['2025-03-08T17:30:00Z', 'Asia/Tokyo', 'March 9, 2:30 AM'],
  ['2025-07-05T19:07:00Z', 'America/New_York', 'July 5, 3:07 PM'],
])('%s in %s is %s', (instant, zone, expected) => {
  expect(formatInTimezone(instant, zone, 'MMMM D, h:mm A')).toBe(expected);
});

test('invalid dates are reported as invalid, and only `toISOString` throws', () => {
  // Undefined is left out because it means the current moment. An invalid date has the value NaN,
  // so comparisons with it are false in both directions.
  for (const invalidDate of ['', 'soon', null, Number.NaN]) {
    expect(isValidDate(invalidDate)).toBe(false);
    expect(isBefore(invalidDate, EVENING)).toBe(false);
    expect(isBefore(EVENING, invalidDate)).toBe(false);
    expect(formatInTimezone(invalidDate, 'Asia/Tokyo', 'l')).toBe('Invalid Date');
    expect(() => toISOString(invalidDate)).toThrow();
  }
  expect(['', null, 'soon'].map((date) => formatWithTimezone(date, 'Asia/Tokyo'))).toEqual([
    undefined,
    undefined,
    undefined,
  ]);
});

test('strict parsing accepts only real days in exactly the given format', () => {
  // Only the first is valid: the others lack leading zeros, name a day that doesn't exist, or end
  // in a space.
  const dates = ['02/03/2000', '2/3/2000', '02/30/2000', '02/03/2000 '];
  expect(dates.map((date) => isValidStrict(date, 'MM/DD/YYYY'))).toEqual([true, false, false, false]);
});

test('a time zone has its abbreviation at that date, or its identifier', () => {
  expect(getTimezoneAbbreviation('America/New_York', '2025-01-01')).toBe('EST');
  expect(getTimezoneAbbreviation('America/New_York', '2025-07-01')).toBe('EDT');
  expect(getTimezoneAbbreviation('Asia/Tokyo')).toBe('GMT+9');
  // `Intl` throws for an unknown zone, and the identifier is returned instead.
  expect(getTimezoneAbbreviation('Moon/Crater')).toBe('Moon/Crater');
});

// London's clocks go forward between these dates, so instants 23 hours apart both show 10:00 AM.
test('a date after a clock change has the abbreviation of that day', () => {
  expect(formatWithTimezone('2026-03-28T10:00:00Z', 'Europe/London')).toBe('March 28, 10:00 AM GMT');
  expect(formatWithTimezone('2026-03-29T09:00:00Z', 'Europe/London')).toBe('March 29, 10:00 AM GMT+1');
});
