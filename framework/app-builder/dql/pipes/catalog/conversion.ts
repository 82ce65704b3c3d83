import { definePipe } from '../definePipe';
import { outputToString } from '../outputToString';
import { string, unknown } from '../types';

export const conversionPipes = [
  definePipe({
    name: 'toNumber',
    description: 'Parses the number at the start of a text.',
    example: ['{{ "12px" | toNumber }}', '12'],
    input: string,
    output: 'number',
    run(text) {
      const number = Number.parseFloat(text);
      if (Number.isNaN(number)) throw new Error(`toNumber: cannot parse string ${text}`);
      return number;
    },
  }),
  definePipe({
    name: 'toString',
    description: 'Converts any value to text.',
    example: ['{{ 12.5 | toString }}', '12.5'],
    input: unknown,
    output: 'string',
    run: (value) => outputToString(value),
  }),
  definePipe({
    name: 'toBoolean',
    description: 'Converts any value to a boolean. False, 0, an empty text and a missing value are false.',
    example: ['{{ "" | toBoolean }}', 'false'],
    input: unknown,
    output: 'boolean',
    run: (value) => Boolean(value),
  }),
];
