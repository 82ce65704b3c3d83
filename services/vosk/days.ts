const HOUR = 3_600_000;
const DAY = 24 * HOUR;

/** Drawings open and close, so the program's days are counted from today. */
export const dayAt = (days: number, hour = 10): string =>
  new Date(Math.floor(Date.now() / DAY) * DAY + days * DAY + hour * HOUR).toISOString();
