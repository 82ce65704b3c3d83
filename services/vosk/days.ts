const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Returns a time on a day relative to today, so that some drawings are always open. */
export const dateFromToday = (days: number, hour = 10): string =>
  new Date(Math.floor(Date.now() / DAY) * DAY + days * DAY + hour * HOUR).toISOString();
