const ISO_DATE =
  /^(\d{4}-\d\d-\d\d)(?:[T ](\d\d:\d\d)(:\d\d)?(?:[.,](\d+))?(?:(Z)|([+-]\d\d)(?::?(\d\d))?)?)?$/;

/** Engines read the 30th of February as a day in March. */
function isInCalendar(day: string): boolean {
  const midnight = new Date(`${day}T00:00:00.000Z`);
  return !Number.isNaN(midnight.getTime()) && midnight.toISOString().startsWith(day);
}

/** Without a zone, a text is read in the device's own. */
export function readISODate(text: string): Date | undefined {
  const [, day, clock = '00:00', seconds = ':00', fraction = '', utc = '', hours, minutes = '00'] =
    ISO_DATE.exec(text) ?? [];
  if (!day || !isInCalendar(day)) return undefined;
  const zone = hours ? `${hours}:${minutes}` : utc;
  const date = new Date(`${day}T${clock}${seconds}.${fraction.slice(0, 3).padEnd(3, '0')}${zone}`);
  return Number.isNaN(date.getTime()) ? undefined : date;
}
