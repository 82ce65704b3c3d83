import dayjs from 'dayjs';
import advancedFormat from 'dayjs/plugin/advancedFormat';
import customParseFormat from 'dayjs/plugin/customParseFormat';
import localizedFormat from 'dayjs/plugin/localizedFormat';
import utc from 'dayjs/plugin/utc';

// Only the library's English locale is loaded, so month and weekday names are English in every region.
dayjs.extend(utc);
dayjs.extend(customParseFormat);
dayjs.extend(advancedFormat);
dayjs.extend(localizedFormat);

/** The dates that every operation accepts: undefined is the current moment, null is an invalid date. */
export type DateInput = Date | number | string | null | undefined;

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Creating a formatter is slow, so each zone's is cached. Throws for an unknown zone. */
function getZoneFormatter(zone: string): Intl.DateTimeFormat {
  const cached = formatters.get(zone);
  if (cached) return cached;
  const formatter = new Intl.DateTimeFormat('en-US', {
    timeZone: zone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
    timeZoneName: 'short',
  });
  formatters.set(zone, formatter);
  return formatter;
}

/** Returns the zone's short name in US English at a date, such as "EST", or the identifier of a zone without one. */
export function getTimezoneAbbreviation(zone: string, date?: DateInput): string {
  try {
    const parts = getZoneFormatter(zone).formatToParts(dayjs(date).valueOf());
    return parts.find(({ type }) => type === 'timeZoneName')?.value ?? zone;
  } catch {
    return zone;
  }
}

/** The pattern for "Apr 5, 2026", which is unambiguous in every region: most of them read "4/5/26" as a day in May. */
export const SHORT_DATE_FORMAT = 'MMM D, YYYY';

/**
 * Formats a day without a time, such as a birthday. For times, use `formatTime`: without a zone, they would stay in
 * that of the app's start, even after a flight.
 */
export const formatDate = (date: DateInput, format: string): string => dayjs(date).format(format);

/**
 * Returns the time that a clock in the zone shows, as the instant at which a clock in UTC shows the same, so that the
 * device's own daylight saving can't change it.
 */
function toWallClock(instant: number, zone: string): number {
  if (Number.isNaN(instant)) return instant;
  const parts = getZoneFormatter(zone).formatToParts(instant);
  const get = (type: Intl.DateTimeFormatPartTypes) => Number(parts.find((part) => part.type === type)?.value);
  return Date.UTC(get('year'), get('month') - 1, get('day'), get('hour'), get('minute'), get('second'));
}

/** Formats a date in a zone. */
export const formatInTimezone = (date: DateInput, zone: string, format: string): string =>
  dayjs.utc(toWallClock(dayjs(date).valueOf(), zone)).format(format);

/** Returns whether the first date is earlier; false if either one is invalid. */
export const isBefore = (first: DateInput, second: DateInput): boolean =>
  dayjs(first).valueOf() < dayjs(second).valueOf();

/** Returns the same clock time some weeks earlier, even across daylight saving. */
export const subtractWeeks = (date: DateInput, weeks: number): Date =>
  dayjs(date).subtract(weeks, 'week').toDate();

/** Returns the date as an ISO string. Throws for an invalid date. */
export const toISOString = (date: DateInput): string => toDate(date).toISOString();

/** Converts a value to a `Date`. Strings are parsed by the format, if there is one. */
export const toDate = (value: DateInput, format?: string): Date => dayjs(value, format).toDate();

export const isValidStrict = (text: string, format: string): boolean => dayjs(text, format, true).isValid();

export const isValidDate = (date: DateInput): boolean => dayjs(date).isValid();

/** Returns midnight UTC of a day without a time. */
export const toUTCStartOfDayDate = (day: string, format: string): Date => dayjs.utc(day, format).toDate();
