let isInstalled = false;

type Conversion = typeof Date.prototype.toLocaleString;

/** Asked for the time in a zone, and for nothing else. */
const isZoneQuestion = (locales: unknown, options: object = {}): boolean =>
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
    // The plain 24-hour clock writes midnight as 24:00:00 on some engines.
    hourCycle: 'h23',
  });
  return text.replace(/(\d{2})\/(\d{2})\/(\d+),/g, '$3-$1-$2');
}

/**
 * Makes a date's text in another zone one that every engine reads back as a date. Date libraries convert zones by way
 * of that text, and the phone's engine can't read its own. Every other text stays the platform's.
 */
export function patchDate(): void {
  if (isInstalled) return;
  isInstalled = true;
  const convert: Conversion | undefined = Date.prototype.toLocaleString;
  Date.prototype.toLocaleString = function (this: Date, ...args: Parameters<Conversion>) {
    const [locales, options] = args;
    const isValid = !Number.isNaN(this.getTime());
    if (isValid && isZoneQuestion(locales, options)) return formatInZone(this, options?.timeZone);
    return convert?.apply(this, args) ?? '';
  };
}
