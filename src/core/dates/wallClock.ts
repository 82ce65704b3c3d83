/*
 * Wall-clock times of a named zone. Such a time is stored as the milliseconds at which a clock in UTC shows the same,
 * so that the device's own daylight saving can't change it.
 */

const formatters = new Map<string, Intl.DateTimeFormat>();

/** Creating a formatter is slow, so each zone's is cached. Throws for an unknown zone. */
export function getZoneFormatter(zone: string): Intl.DateTimeFormat {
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

/** Returns the time that a clock in the zone shows at an instant. */
export function toWallClock(instant: number, zone: string): number {
  if (Number.isNaN(instant)) return instant;
  const parts = getZoneFormatter(zone).formatToParts(instant);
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

/**
 * Returns the instant at which a clock in the zone shows this time. A time that is skipped by a clock change moves
 * forward.
 */
export function fromWallClock(wallClock: number, zone: string): number {
  if (Number.isNaN(wallClock)) return wallClock;
  const offsetAt = (instant: number) => toWallClock(instant, zone) - instant;
  const guess = wallClock - offsetAt(wallClock);
  const corrected = wallClock - offsetAt(guess);
  return toWallClock(corrected, zone) === wallClock ? corrected : Math.max(guess, corrected);
}
