import { fail, ok } from '@framework/results/results';
import { getNow } from '@framework/time/now';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import { definePipe, type PipeDocs } from '../definePipe';
import { formatDistance } from '../formatDistance';
import { inputDate, inputString } from '../inputGuards';
import { readISODate } from '../readISODate';

const fromDate = (docs: PipeDocs, outputType: string, read: (date: Date) => unknown) =>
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
    description: 'Reads a date such as 2024, 2024-03, 2024-03-01, 20240301 or 2024-03-01T10:00:00Z.',
    example: ['{{ "2024-03-01T10:00:00Z" | parseISODate }}', '2024-03-01T10:00:00.000Z'],
    inputGuard: inputString(),
    pipedInputType: 'string',
    parameterDescriptors: [],
    outputType: 'Date',
    pipe(input) {
      const date = readISODate(input);
      return date ? ok(date) : fail(`parseISODate: Invalid date string: ${input}`);
    },
  }),
  fromDate(
    {
      identifier: 'localeFormatDate',
      description: 'Writes a date with a short name for its month.',
      example: ['{{ "2024-03-01" | parseISODate | localeFormatDate }}', 'Mar 1, 2024'],
    },
    'string',
    (date) => kitI18n.date(date),
  ),
  fromDate(
    {
      identifier: 'formatDateDistanceToNow',
      description: 'Says how far a date is from now.',
      example: ['{{ "2023-12-29" | parseISODate | formatDateDistanceToNow }}', '3 days ago'],
    },
    'string',
    formatDistance,
  ),
  fromDate(
    {
      identifier: 'isFuture',
      description: 'Whether a date is still to come.',
      example: ['{{ "2023-12-29" | parseISODate | isFuture }}', 'false'],
    },
    'boolean',
    (date) => date.getTime() > getNow(),
  ),
  fromDate(
    {
      identifier: 'isPast',
      description: 'Whether a date has gone by.',
      example: ['{{ "2023-12-29" | parseISODate | isPast }}', 'true'],
    },
    'boolean',
    (date) => date.getTime() < getNow(),
  ),
];
