import { fail, ok } from '@framework/results/results';
import { definePipe, type PipeDocs, parameter } from '../definePipe';
import { constrained, number } from '../descriptors';
import { inputNumber } from '../inputGuards';
import { asParameterGuard, ensureNumber } from '../parameterGuards';

const takesNumber = { inputGuard: inputNumber(), pipedInputType: 'number' } as const;

const fromNumber = (
  identifier: string,
  description: string,
  example: PipeDocs['example'],
  calculate: (input: number) => number,
) =>
  definePipe({
    ...takesNumber,
    identifier,
    description,
    example,
    parameterDescriptors: [],
    outputType: 'number',
    pipe: (input) => ok(calculate(input)),
  });

const compare = (
  identifier: string,
  comparison: string,
  example: PipeDocs['example'],
  test: (input: number, comparand: number) => boolean,
) =>
  definePipe({
    ...takesNumber,
    identifier,
    description: `Whether a number is ${comparison} another.`,
    example,
    parameterDescriptors: [parameter('comparand', 'number', 'The other number.', ensureNumber())],
    outputType: 'boolean',
    pipe: (input, comparand) => ok(test(input, comparand)),
  });

const calculate = (
  docs: PipeDocs,
  operation: (input: number, operand: number) => number,
  operand = 'operand',
) =>
  definePipe({
    ...takesNumber,
    ...docs,
    parameterDescriptors: [parameter(operand, 'number', 'The second number.', ensureNumber())],
    outputType: 'number',
    pipe: (input, second) => ok(operation(input, second)),
  });

export const numberPipes = [
  compare('isGreaterThan', 'greater than', ['{{ 3 | isGreaterThan :2 }}', 'true'], (a, b) => a > b),
  compare('isLessThan', 'less than', ['{{ 3 | isLessThan :2 }}', 'false'], (a, b) => a < b),
  compare(
    'isGreaterThanOrEqualTo',
    'at least',
    ['{{ 2 | isGreaterThanOrEqualTo :2 }}', 'true'],
    (a, b) => a >= b,
  ),
  compare('isLessThanOrEqualTo', 'at most', ['{{ 3 | isLessThanOrEqualTo :2 }}', 'false'], (a, b) => a <= b),
  calculate(
    {
      identifier: 'add',
      operator: '+',
      description: 'Adds a number.',
      example: ['{{ 3 | add :2 }}', '5'],
    },
    (a, b) => a + b,
  ),
  calculate(
    {
      identifier: 'subtract',
      operator: '-',
      description: 'Takes a number away.',
      example: ['{{ 3 | subtract :2 }}', '1'],
    },
    (a, b) => a - b,
  ),
  calculate(
    {
      identifier: 'multiply',
      operator: '*',
      description: 'Multiplies by a number.',
      example: ['{{ 3 | multiply :2 }}', '6'],
    },
    (a, b) => a * b,
  ),
  definePipe({
    ...takesNumber,
    identifier: 'divideBy',
    operator: '/',
    description: 'Divides by a number. Dividing by 0 fails.',
    example: ['{{ 3 | divideBy :2 }}', '1.5'],
    parameterDescriptors: [parameter('operand', 'number', 'The second number.', ensureNumber())],
    outputType: 'number',
    pipe: (input, operand) => (operand === 0 ? fail('divideBy: divide by 0') : ok(input / operand)),
  }),
  fromNumber('absoluteValue', 'Drops the sign.', ['{{ -3 | absoluteValue }}', '3'], Math.abs),
  fromNumber('negate', 'Turns the sign round.', ['{{ 3 | negate }}', '-3'], (input) =>
    input === 0 ? input : -input,
  ),
  calculate(
    {
      identifier: 'modulo',
      aliases: ['mod'],
      description: 'What is left after dividing, with the sign of the input.',
      example: ['{{ -7 | modulo :3 }}', '-1'],
    },
    (a, b) => a % b,
    'modulus',
  ),
  fromNumber('floor', 'Rounds down.', ['{{ 2.7 | floor }}', '2'], Math.floor),
  fromNumber('ceiling', 'Rounds up.', ['{{ 2.1 | ceiling }}', '3'], Math.ceil),
  definePipe({
    ...takesNumber,
    identifier: 'toFixed',
    description: 'Writes a number with so many decimals.',
    example: ['{{ 2.5 | toFixed :2 }}', '2.50'],
    parameterDescriptors: [
      parameter(
        'digits',
        'number',
        'How many decimals, from 0 to 100.',
        asParameterGuard(constrained(number, (digits) => digits >= 0 && digits <= 100)),
      ),
    ],
    outputType: 'string',
    pipe: (input, digits) => ok(input.toFixed(digits)),
  }),
];
