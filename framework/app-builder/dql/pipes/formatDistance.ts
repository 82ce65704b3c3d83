import { getNow } from '@framework/time/now';
import dayjs from 'dayjs';
import english from 'dayjs/locale/en';
import relativeTime from 'dayjs/plugin/relativeTime';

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
export const formatDistance = (date: Date): string => dayjs(date).locale(distanceLocale).from(getNow());
