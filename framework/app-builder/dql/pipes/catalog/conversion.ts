import { fail, ok } from '@framework/results/results';
import { definePipe } from '../definePipe';
import { unknown } from '../descriptors';
import { asInputGuard, inputString } from '../inputGuards';
import { outputToString } from '../outputToString';

export const conversionPipes = [
  definePipe({
    identifier: 'toNumber',
    description: 'Parses the number at the start of a text.',
    example: ['{{ "12px" | toNumber }}', '12'],
    inputGuard: inputString(),
    pipedInputType: 'string',
    parameterDescriptors: [],
    outputType: 'number',
    pipe(input) {
      const number = Number.parseFloat(input);
      return Number.isNaN(number) ? fail(`toNumber: cannot parse string ${input}`) : ok(number);
    },
  }),
  definePipe({
    identifier: 'toString',
    description: 'Converts any value to text.',
    example: ['{{ 12.5 | toString }}', '12.5'],
    inputGuard: asInputGuard(unknown),
    pipedInputType: 'unknown',
    parameterDescriptors: [],
    outputType: 'string',
    pipe: (input) => ok(outputToString(input)),
  }),
  definePipe({
    identifier: 'toBoolean',
    description: 'Converts any value to a boolean. False, 0, an empty text and a missing value are false.',
    example: ['{{ "" | toBoolean }}', 'false'],
    inputGuard: asInputGuard(unknown),
    pipedInputType: 'unknown',
    parameterDescriptors: [],
    outputType: 'boolean',
    pipe: (input) => ok(Boolean(input)),
  }),
];
