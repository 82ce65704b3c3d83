/**
 * Wall-clock times of named zones. A wall clock is held as the milliseconds of the instant at which a clock in UTC
 * shows the same, so that no daylight-saving gap of the device can bend it.
 */

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Making a formatter is slow, so each zone keeps its own. */
function getFormatter(zone: string): Intl.DateTimeFormat {
  const known = formatters.get(zone);
  if (known) return known;
  const made = new Intl.DateTimeFormat('en-US', {
    timeZone: zone,
    hourCycle: 'h23',
    year: 'numeric',
    month: 'numeric',
    day: 'numeric',
    hour: 'numeric',
    minute: 'numeric',
    second: 'numeric',
  });
  formatters.set(zone, made);
  return made;
}

/** What a clock in the zone shows at an instant. */
export function toWallClock(instant: number, zone: string): number {
  if (Number.isNaN(instant)) return instant;
  const parts = getFormatter(zone).formatToParts(instant);
  const get = (type: Intl.DateTimeFormatPartTypes) => Number(parts.find((part) => part.type === type)?.value);
  const seconds = Date.UTC(
    get('year'),
    get('month') - 1,
    get('day'),
    get('hour'),
    get('minute'),
    get('second'),
  );
  const milliseconds = instant - Math.floor(instant / 1000) * 1000;
  return seconds + milliseconds;
}

/** The instant at which a clock in the zone shows this; a time that a change of the clocks skips moves forward. */
export function fromWallClock(wallClock: number, zone: string): number {
  if (Number.isNaN(wallClock)) return wallClock;
  const offsetAt = (instant: number) => toWallClock(instant, zone) - instant;
  const guess = wallClock - offsetAt(wallClock);
  const corrected = wallClock - offsetAt(guess);
  return toWallClock(corrected, zone) === wallClock ? corrected : Math.max(guess, corrected);
}
