import { getNow } from '@framework/time/now';
import dayjs from 'dayjs';
import english from 'dayjs/locale/en';
import relativeTime from 'dayjs/plugin/relativeTime';
import { date, definePipe, string } from '../definePipe';

dayjs.extend(relativeTime);

// A separate locale for phrases such as "3 days ago". The rest of the app uses the library's English.
const distanceLocale = {
  ...english,
  name: 'en-distances',
  relativeTime: {
    future: 'in %s',
    past: '%s ago',
    s: 'less than a minute',
    m: '1 minute',
    mm: '%d minutes',
    h: 'about 1 hour',
    hh: 'about %d hours',
    d: '1 day',
    dd: '%d days',
    M: 'about 1 month',
    MM: '%d months',
    y: 'about 1 year',
    yy: 'about %d years',
  },
};

/** Formats the time between a date and now, such as "3 days ago". */
const formatDistance = (date: Date): string => dayjs(date).locale(distanceLocale).from(getNow());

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
function parseISODate(text: string): Date | undefined {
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

export const datePipes = [
  definePipe({
    name: 'parseISODate',
    description: 'Parses a date such as 2024, 2024-03, 2024-03-01, 20240301 or 2024-03-01T10:00:00Z.',
    example: ['{{ "2024-03-01T10:00:00Z" | parseISODate }}', '2024-03-01T10:00:00.000Z'],
    input: string,
    output: 'Date',
    run(text) {
      const parsed = parseISODate(text);
      if (!parsed) throw new Error(`parseISODate: Invalid date string: ${text}`);
      return parsed;
    },
  }),
  definePipe({
    name: 'localeFormatDate',
    description: 'Formats a date with an abbreviated month.',
    example: ['{{ "2024-03-01" | parseISODate | localeFormatDate }}', 'Mar 1, 2024'],
    input: date,
    output: 'string',
    run: (value) => value.toLocaleDateString('en', { day: 'numeric', month: 'short', year: 'numeric' }),
  }),
  definePipe({
    name: 'formatDateDistanceToNow',
    description: 'Formats the time between a date and now.',
    example: ['{{ "2023-12-29" | parseISODate | formatDateDistanceToNow }}', '3 days ago'],
    input: date,
    output: 'string',
    run: formatDistance,
  }),
  definePipe({
    name: 'isFuture',
    description: 'Whether a date is in the future.',
    example: ['{{ "2023-12-29" | parseISODate | isFuture }}', 'false'],
    input: date,
    output: 'boolean',
    run: (value) => value.getTime() > getNow(),
  }),
  definePipe({
    name: 'isPast',
    description: 'Whether a date is in the past.',
    example: ['{{ "2023-12-29" | parseISODate | isPast }}', 'true'],
    input: date,
    output: 'boolean',
    run: (value) => value.getTime() < getNow(),
  }),
];
