let isPatched = false;

type ToLocaleString = typeof Date.prototype.toLocaleString;

/** Returns whether a call only requests the time in a zone, as date libraries do. */
const isZoneConversion = (locales: unknown, options: object = {}): boolean =>
  locales === 'en-US' && Object.keys(options).join() === 'timeZone';

function formatInZone(date: Date, timeZone?: string): string {
  const text = date.toLocaleDateString('en-us', {
    timeZone,
    year: 'numeric',
    month: '2-digit',
    day: '2-digit',
    hour: '2-digit',
    minute: '2-digit',
    second: '2-digit',
    // With `hour12: false`, some engines write midnight as 24:00:00.
    hourCycle: 'h23',
  });
  return text.replace(/(\d{2})\/(\d{2})\/(\d+),/g, '$3-$1-$2');
}

/**
 * Patches `toLocaleString` for calls that only set a time zone. Date libraries parse its result to convert between
 * zones, but Android's JavaScript engine can't parse its own format.
 */
export function patchDate(): void {
  if (isPatched) return;
  isPatched = true;
  const original: ToLocaleString | undefined = Date.prototype.toLocaleString;
  Date.prototype.toLocaleString = function (this: Date, ...args: Parameters<ToLocaleString>) {
    const [locales, options] = args;
    const isValid = !Number.isNaN(this.getTime());
    if (isValid && isZoneConversion(locales, options)) return formatInZone(this, options?.timeZone);
    return original?.apply(this, args) ?? '';
  };
}
