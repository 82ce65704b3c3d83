const ISO_DAY = /^(\d{4})(?:-(\d\d)(?:-(\d\d))?|(\d\d)(\d\d))?$/;
const ISO_TIME = /^(\d\d)(?::?(\d\d)(?::?(\d\d))?)?(?:[.,](\d+))?(?:(Z)|([+-]\d\d)(?::?(\d\d))?)?$/;

/** Parses the date of an ISO text, without the time. A year or month alone means its first day. */
function readDay(text: string): string | undefined {
  const [, year, month = '01', day = '01', compactMonth, compactDay] = ISO_DAY.exec(text) ?? [];
  const date = compactMonth ? `${year}-${compactMonth}-${compactDay}` : `${year}-${month}-${day}`;
  // Engines parse 30 February as a day in March.
  const midnight = new Date(`${date}T00:00:00.000Z`);
  return !Number.isNaN(midnight.getTime()) && midnight.toISOString().startsWith(date) ? date : undefined;
}

/** Parses a date and time in ISO format. Without a time zone, it is in that of the device. */
export function parseISODate(text: string): Date | undefined {
  const [date = '', time = '00'] = text.split(/[T ](.*)/, 2);
  const day = readDay(date);
  const clock = ISO_TIME.exec(time);
  if (!day || !clock) return undefined;
  const [, hours, minutes = '00', seconds = '00', fraction = '', utc = '', zoneHours, zoneMinutes = '00'] =
    clock;
  const zone = zoneHours ? `${zoneHours}:${zoneMinutes}` : utc;
  const dateTime = new Date(
    `${day}T${hours}:${minutes}:${seconds}.${fraction.slice(0, 3).padEnd(3, '0')}${zone}`,
  );
  return Number.isNaN(dateTime.getTime()) ? undefined : dateTime;
}
