import { type DateInput, type DateValue, fromDayjs, toDateValue, toDayjs } from './dateValue';
import { dayjs } from './dayjs';
import { fromWallClock, getZoneFormatter } from './wallClock';

type Unit = 'minute' | 'hour' | 'day' | 'week' | 'month';
export type DateUnit = Unit | `${Unit}s`;

/** Returns the zone's short name in US English at a date, such as "EST", or the identifier of a zone without one. */
export function getTimezoneAbbreviation(zone: string, date?: DateInput): string {
  try {
    const parts = getZoneFormatter(zone).formatToParts(toDateValue(date).instant);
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
export const formatDate = (date: DateInput, format: string, zone?: string): string =>
  toDayjs(toDateValue(date, zone)).format(format);

/** Formats a date in a zone. Unlike `formatDate` with a zone, it parses strings as local time. */
export const formatInTimezone = (date: DateInput, zone: string, format: string): string =>
  toDayjs({ instant: toDateValue(date).instant, zone }).format(format);

/** Returns whether the first date is earlier; false if either one is invalid. */
export const isBefore = (first: DateInput, second: DateInput, zone?: string): boolean =>
  toDateValue(first, zone).instant < toDateValue(second, zone).instant;

function shift(date: DateInput, amount: number, unit: DateUnit, zone?: string): DateValue {
  const value = toDateValue(date, zone);
  // Minutes and hours are exact times. Days and longer units preserve the clock time, even across daylight saving.
  if (/^(minute|hour)/.test(unit)) {
    return { ...value, instant: dayjs(value.instant).add(amount, unit).valueOf() };
  }
  return fromDayjs(toDayjs(value).add(amount, unit), value.zone);
}

export const add = (date: DateInput, amount: number | string, unit: DateUnit, zone?: string): DateValue =>
  shift(date, Number(amount), unit, zone);

export const subtract = (
  date: DateInput,
  amount: number | string,
  unit: DateUnit,
  zone?: string,
): DateValue => shift(date, -Number(amount), unit, zone);

/** Returns the date as an ISO string. Throws for an invalid date. */
export const toISOString = (date?: DateInput): string => toDate(date).toISOString();

/**
 * Converts a value to a `Date`. Strings are parsed by the format, if there is one. `strict` only works without a zone.
 */
export function toDate(value?: DateInput, format?: string, strict?: boolean, zone?: string): Date {
  if (!format || typeof value !== 'string') return new Date(toDateValue(value, zone).instant);
  if (zone) return new Date(fromWallClock(dayjs.utc(value, format).valueOf(), zone));
  return dayjs(value, format, strict).toDate();
}

export const isValidStrict = (text: string, format: string): boolean => dayjs(text, format, true).isValid();

export const isValidDate = (date?: DateInput): boolean => !Number.isNaN(toDateValue(date).instant);

/** Returns midnight UTC of the value's day in UTC. */
export function toUTCStartOfDayDate(value?: DateInput, format?: string): Date {
  const date = typeof value === 'string' ? dayjs.utc(value, format) : dayjs.utc(toDateValue(value).instant);
  return date.startOf('day').toDate();
}
