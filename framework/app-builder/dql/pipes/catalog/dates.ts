import { getNow } from '@framework/time/now';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import { definePipe } from '../definePipe';
import { formatDistance } from '../formatDistance';
import { parseISODate } from '../parseISODate';
import { date, string } from '../types';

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
    run: (value) => kitI18n.date(value),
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
