import { fail, ok } from '@framework/results/results';
import { definePipe, type PipeDocs, parameter } from '../definePipe';
import { constrained, number } from '../descriptors';
import { inputNumber } from '../inputGuards';
import { asParameterGuard, ensureNumber } from '../parameterGuards';

const numberInput = { inputGuard: inputNumber(), pipedInputType: 'number' } as const;

const numberPipe = (
  identifier: string,
  description: string,
  example: PipeDocs['example'],
  calculate: (input: number) => number,
) =>
  definePipe({
    ...numberInput,
    identifier,
    description,
    example,
    parameterDescriptors: [],
    outputType: 'number',
    pipe: (input) => ok(calculate(input)),
  });

const comparisonPipe = (
  identifier: string,
  comparison: string,
  example: PipeDocs['example'],
  test: (input: number, comparand: number) => boolean,
) =>
  definePipe({
    ...numberInput,
    identifier,
    description: `Whether a number is ${comparison} another.`,
    example,
    parameterDescriptors: [parameter('comparand', 'number', 'The other number.', ensureNumber())],
    outputType: 'boolean',
    pipe: (input, comparand) => ok(test(input, comparand)),
  });

const calculationPipe = (
  docs: PipeDocs,
  operation: (input: number, operand: number) => number,
  operand = 'operand',
) =>
  definePipe({
    ...numberInput,
    ...docs,
    parameterDescriptors: [parameter(operand, 'number', 'The second number.', ensureNumber())],
    outputType: 'number',
    pipe: (input, second) => ok(operation(input, second)),
  });

export const numberPipes = [
  comparisonPipe('isGreaterThan', 'greater than', ['{{ 3 | isGreaterThan :2 }}', 'true'], (a, b) => a > b),
  comparisonPipe('isLessThan', 'less than', ['{{ 3 | isLessThan :2 }}', 'false'], (a, b) => a < b),
  comparisonPipe(
    'isGreaterThanOrEqualTo',
    'at least',
    ['{{ 2 | isGreaterThanOrEqualTo :2 }}', 'true'],
    (a, b) => a >= b,
  ),
  comparisonPipe(
    'isLessThanOrEqualTo',
    'at most',
    ['{{ 3 | isLessThanOrEqualTo :2 }}', 'false'],
    (a, b) => a <= b,
  ),
  calculationPipe(
    {
      identifier: 'add',
      operator: '+',
      description: 'Adds a number.',
      example: ['{{ 3 | add :2 }}', '5'],
    },
    (a, b) => a + b,
  ),
  calculationPipe(
    {
      identifier: 'subtract',
      operator: '-',
      description: 'Subtracts a number.',
      example: ['{{ 3 | subtract :2 }}', '1'],
    },
    (a, b) => a - b,
  ),
  calculationPipe(
    {
      identifier: 'multiply',
      operator: '*',
      description: 'Multiplies by a number.',
      example: ['{{ 3 | multiply :2 }}', '6'],
    },
    (a, b) => a * b,
  ),
  definePipe({
    ...numberInput,
    identifier: 'divideBy',
    operator: '/',
    description: 'Divides by a number. Dividing by 0 fails.',
    example: ['{{ 3 | divideBy :2 }}', '1.5'],
    parameterDescriptors: [parameter('operand', 'number', 'The second number.', ensureNumber())],
    outputType: 'number',
    pipe: (input, operand) => (operand === 0 ? fail('divideBy: divide by 0') : ok(input / operand)),
  }),
  numberPipe('absoluteValue', 'Removes the sign.', ['{{ -3 | absoluteValue }}', '3'], Math.abs),
  numberPipe('negate', 'Reverses the sign.', ['{{ 3 | negate }}', '-3'], (input) =>
    input === 0 ? input : -input,
  ),
  calculationPipe(
    {
      identifier: 'modulo',
      aliases: ['mod'],
      description: 'The remainder of a division, with the sign of the input.',
      example: ['{{ -7 | modulo :3 }}', '-1'],
    },
    (a, b) => a % b,
    'modulus',
  ),
  numberPipe('floor', 'Rounds down.', ['{{ 2.7 | floor }}', '2'], Math.floor),
  numberPipe('ceiling', 'Rounds up.', ['{{ 2.1 | ceiling }}', '3'], Math.ceil),
  definePipe({
    ...numberInput,
    identifier: 'toFixed',
    description: 'Formats a number with a fixed number of decimals.',
    example: ['{{ 2.5 | toFixed :2 }}', '2.50'],
    parameterDescriptors: [
      parameter(
        'digits',
        'number',
        'The number of decimals, from 0 to 100.',
        asParameterGuard(constrained(number, (digits) => digits >= 0 && digits <= 100)),
      ),
    ],
    outputType: 'string',
    pipe: (input, digits) => ok(input.toFixed(digits)),
  }),
];
