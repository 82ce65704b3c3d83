import { isOk, ok, type Result } from '@framework/results/results';
import { kitI18n } from '@framework/ui-kit/translation/kitI18n';
import Big from 'big.js';
import { definePipe, type PipeDocs, parameter } from '../definePipe';
import { array, instanceOf, record, string, undefinedType, unknown } from '../descriptors';
import { asInputGuard, inputAlt, inputNumber, inputString } from '../inputGuards';
import { isEqual } from '../isEqual';
import { alt, asParameterGuard, ensureNumber, ensureString } from '../parameterGuards';

const anyInput = { inputGuard: asInputGuard(unknown), pipedInputType: 'unknown' } as const;

const anyValue = (name: string, description: string) =>
  parameter(name, 'unknown', description, asParameterGuard(unknown));

const valuePipe = (
  docs: PipeDocs,
  value: ReturnType<typeof anyValue>,
  outputType: string,
  choose: (input: unknown, value: unknown) => unknown,
) =>
  definePipe({
    ...anyInput,
    ...docs,
    parameterDescriptors: [value],
    outputType,
    pipe: (input, other) => ok(choose(input, other)),
  });

const decimal = instanceOf(Big);
const currencyValue = record<{ value: Big; currencyCode: string }>({ value: decimal, currencyCode: string });
const decimalOrCurrency = inputAlt(() => asInputGuard(currencyValue))(asInputGuard(decimal));
const amount = inputAlt(() => inputAlt(() => decimalOrCurrency)(inputString()))(inputNumber());
const textOrList = inputAlt(() => asInputGuard(array(unknown)))(inputString());

export const generalPipes = [
  valuePipe(
    {
      identifier: 'isEqualTo',
      operator: '===',
      description: 'Whether two values are deeply equal.',
      example: ['{{ 1 | isEqualTo :"1" }}', 'false'],
    },
    anyValue('comparand', 'The other value.'),
    'boolean',
    isEqual,
  ),
  valuePipe(
    {
      identifier: 'isNotEqualTo',
      operator: '!==',
      description: 'Whether two values differ.',
      example: ['{{ 1 | isNotEqualTo :"1" }}', 'true'],
    },
    anyValue('comparand', 'The other value.'),
    'boolean',
    (input, comparand) => !isEqual(input, comparand),
  ),
  definePipe({
    identifier: 'onError',
    description: 'Replaces the value if the expression failed before this pipe.',
    example: ['{{ "abc" | toNumber | onError :"n/a" }}', 'n/a'],
    inputGuard: () => (input: Result<unknown, string>) => ok(input),
    pipedInputType: 'unknown',
    parameterDescriptors: [anyValue('defaultIfError', 'The replacement.')],
    outputType: 'unknown',
    pipe: (input, fallback) => (isOk(input) ? input : ok(fallback)),
  }),
  valuePipe(
    {
      identifier: 'onNullish',
      aliases: ['defaultIfNull'],
      description: 'Replaces a missing value.',
      example: ['{{ null | onNullish :"none" }}', 'none'],
    },
    anyValue('defaultIfNull', 'The replacement.'),
    'unknown',
    (input, fallback) => input ?? fallback,
  ),
  valuePipe(
    {
      identifier: 'onFalsy',
      aliases: ['defaultIfFalsy'],
      description: 'Replaces false, 0, an empty text or a missing value.',
      example: ['{{ 0 | onFalsy :"none" }}', 'none'],
    },
    anyValue('defaultIfFalsy', 'The replacement.'),
    'unknown',
    (input, fallback) => input || fallback,
  ),
  definePipe({
    ...anyInput,
    identifier: 'ifElse',
    description: 'Chooses between two values.',
    example: ['{{ true | ifElse :"yes" :"no" }}', 'yes'],
    parameterDescriptors: [
      anyValue('ifTrue', 'The result if the input is true.'),
      anyValue('ifFalse', 'The result otherwise.'),
    ],
    outputType: 'unknown',
    pipe: (input, ifTrue, ifFalse) => ok(input ? ifTrue : ifFalse),
  }),
  definePipe({
    identifier: 'slice',
    description: 'Returns a part of a text or a list. Negative positions count from the end.',
    example: ['{{ "hello" | slice :1 :3 }}', 'el'],
    inputGuard: textOrList,
    pipedInputType: 'string | unknown[]',
    parameterDescriptors: [
      parameter('start', 'number', 'The first position, from 0.', ensureNumber()),
      parameter(
        'end',
        'number | undefined',
        'The position after the last one.',
        alt(() => asParameterGuard(undefinedType))(ensureNumber()),
      ),
    ],
    outputType: 'string | unknown[]',
    pipe: (input, start, end) => ok(input.slice(start, end)),
  }),
  definePipe({
    identifier: 'currency',
    description: 'Formats an amount of money.',
    example: ['{{ 1234.5 | currency :"USD" }}', '$1,234.50'],
    inputGuard: amount,
    pipedInputType: 'number | string | CurrencyObject',
    parameterDescriptors: [
      parameter(
        'currencyCode',
        'string | undefined',
        'The currency, if the amount does not contain one.',
        alt(() => asParameterGuard(undefinedType))(ensureString()),
      ),
    ],
    outputType: 'string',
    pipe: (amount, code) => ok(kitI18n.currency(amount, code)),
  }),
  definePipe({
    identifier: 'parseJSON',
    description: 'Parses a JSON text.',
    example: ['{{ "[1, 2, 3]" | parseJSON | slice :1 }}', '[2,3]'],
    inputGuard: inputString({ coerce: true }),
    pipedInputType: 'unknown',
    parameterDescriptors: [],
    outputType: 'unknown',
    pipe: (text) => ok(JSON.parse(text)),
  }),
];
