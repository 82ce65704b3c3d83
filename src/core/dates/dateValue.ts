import type { Dayjs } from 'dayjs';
import { dayjs } from './dayjs';
import { fromWallClock, toWallClock } from './wallClock';

/** An instant, and the zone in which it is displayed: by default the device's own. */
export type DateValue = { readonly instant: number; readonly zone?: string };

/** The dates that every operation accepts: a missing one is the current moment, null is an invalid date. */
export type DateInput = DateValue | Date | number | string | null | undefined;

const isDateValue = (input: DateInput): input is DateValue =>
  typeof input === 'object' && input !== null && 'instant' in input;

export function toDateValue(input: DateInput, zone?: string): DateValue {
  if (isDateValue(input)) return zone ? { instant: input.instant, zone } : input;
  if (!zone) return { instant: dayjs(input).valueOf() };
  const instant =
    typeof input === 'string' ? fromWallClock(dayjs.utc(input).valueOf(), zone) : dayjs(input).valueOf();
  return { instant, zone };
}

/** Converts a value to a Day.js object that shows the time of a clock in the value's zone. */
export const toDayjs = ({ instant, zone }: DateValue): Dayjs =>
  zone ? dayjs.utc(toWallClock(instant, zone)) : dayjs(instant);

/** Converts such a Day.js object back to a value. */
export const fromDayjs = (date: Dayjs, zone?: string): DateValue =>
  zone ? { instant: fromWallClock(date.valueOf(), zone), zone } : { instant: date.valueOf() };
