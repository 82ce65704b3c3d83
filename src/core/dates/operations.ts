import { type DateInput, type DateValue, fromFields, getFields, readDate } from './dateValue';
import { dayjs } from './library';
import { fromWallClock, getZoneFormatter } from './wallClock';

type Unit = 'minute' | 'hour' | 'day' | 'week' | 'month';
export type DateUnit = Unit | `${Unit}s`;

/** The zone's short name in US English at a date, such as "EST"; a zone without one keeps its identifier. */
export function getTimezoneAbbreviation(zone: string, date?: DateInput): string {
  try {
    const parts = getZoneFormatter(zone).formatToParts(readDate(date).instant);
    return parts.find(({ type }) => type === 'timeZoneName')?.value ?? zone;
  } catch {
    return zone;
  }
}

/** The pattern for "Apr 5, 2026", which is the same day in every region. "4/5/26" is in May for most of them. */
export const SHORT_DAY = 'MMM D, YYYY';

/**
 * Formats a day without a time, such as a birthday. Times go through `formatTime`: without a zone, they would stay in that
 * of the app's start, even after a flight.
 */
export const formatDate = (date: DateInput, format: string, zone?: string): string =>
  getFields(readDate(date, zone)).format(format);

/** Formats a date in a zone. Unlike `formatDate` with a zone, it reads a text as local time. */
export const formatInTimezone = (date: DateInput, zone: string, format: string): string =>
  getFields({ instant: readDate(date).instant, zone }).format(format);

/** Whether the first date is earlier; false when either one is invalid. */
export const isBefore = (first: DateInput, second: DateInput, zone?: string): boolean =>
  readDate(first, zone).instant < readDate(second, zone).instant;

function shift(date: DateInput, amount: number, unit: DateUnit, zone?: string): DateValue {
  const value = readDate(date, zone);
  // Minutes and hours are exact times. Days and longer units keep the time on the clock, even across daylight saving.
  if (/^(minute|hour)/.test(unit)) {
    return { ...value, instant: dayjs(value.instant).add(amount, unit).valueOf() };
  }
  return fromFields(getFields(value).add(amount, unit), value.zone);
}

export const add = (date: DateInput, amount: number | string, unit: DateUnit, zone?: string): DateValue =>
  shift(date, Number(amount), unit, zone);

export const subtract = (
  date: DateInput,
  amount: number | string,
  unit: DateUnit,
  zone?: string,
): DateValue => shift(date, -Number(amount), unit, zone);

/** The date as an ISO text. Throws for an invalid date. */
export const toISOString = (date?: DateInput): string => toDate(date).toISOString();

/** Makes a `Date`. With a format, a text is read by it; `strict` counts only without a zone. */
export function toDate(value?: DateInput, format?: string, strict?: boolean, zone?: string): Date {
  if (!format || typeof value !== 'string') return new Date(readDate(value, zone).instant);
  if (zone) return new Date(fromWallClock(dayjs.utc(value, format).valueOf(), zone));
  return dayjs(value, format, strict).toDate();
}

export const isValidStrict = (text: string, format: string): boolean => dayjs(text, format, true).isValid();

export const isValidDate = (date?: DateInput): boolean => !Number.isNaN(readDate(date).instant);

/** Midnight UTC of the day that the value names when it is read in UTC. */
export function toUTCStartOfDayDate(value?: DateInput, format?: string): Date {
  const read = typeof value === 'string' ? dayjs.utc(value, format) : dayjs.utc(readDate(value).instant);
  return read.startOf('day').toDate();
}
