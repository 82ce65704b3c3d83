import { fail, ok } from '@framework/results/results';
import { getNow } from '@framework/time/now';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import { definePipe, type PipeDocs } from '../definePipe';
import { formatDistance } from '../formatDistance';
import { inputDate, inputString } from '../inputGuards';
import { parseISODate } from '../parseISODate';

const datePipe = (docs: PipeDocs, outputType: string, read: (date: Date) => unknown) =>
  definePipe({
    ...docs,
    inputGuard: inputDate,
    pipedInputType: 'Date',
    parameterDescriptors: [],
    outputType,
    pipe: (date) => ok(read(date)),
  });

export const datePipes = [
  definePipe({
    identifier: 'parseISODate',
    description: 'Parses a date such as 2024, 2024-03, 2024-03-01, 20240301 or 2024-03-01T10:00:00Z.',
    example: ['{{ "2024-03-01T10:00:00Z" | parseISODate }}', '2024-03-01T10:00:00.000Z'],
    inputGuard: inputString(),
    pipedInputType: 'string',
    parameterDescriptors: [],
    outputType: 'Date',
    pipe(input) {
      const date = parseISODate(input);
      return date ? ok(date) : fail(`parseISODate: Invalid date string: ${input}`);
    },
  }),
  datePipe(
    {
      identifier: 'localeFormatDate',
      description: 'Formats a date with an abbreviated month.',
      example: ['{{ "2024-03-01" | parseISODate | localeFormatDate }}', 'Mar 1, 2024'],
    },
    'string',
    (date) => kitI18n.date(date),
  ),
  datePipe(
    {
      identifier: 'formatDateDistanceToNow',
      description: 'Formats the time between a date and now.',
      example: ['{{ "2023-12-29" | parseISODate | formatDateDistanceToNow }}', '3 days ago'],
    },
    'string',
    formatDistance,
  ),
  datePipe(
    {
      identifier: 'isFuture',
      description: 'Whether a date is in the future.',
      example: ['{{ "2023-12-29" | parseISODate | isFuture }}', 'false'],
    },
    'boolean',
    (date) => date.getTime() > getNow(),
  ),
  datePipe(
    {
      identifier: 'isPast',
      description: 'Whether a date is in the past.',
      example: ['{{ "2023-12-29" | parseISODate | isPast }}', 'true'],
    },
    'boolean',
    (date) => date.getTime() < getNow(),
  ),
];
