import { isObject } from '@framework/guards/isObject';
import { I18nHelper } from '@framework/i18n/I18nHelper';
import Big from 'big.js';
import {
  anyAsString,
  definePipe,
  defineType,
  either,
  number,
  optional,
  string,
  type Type,
  unknown,
} from '../definePipe';
import { isEqual } from '../isEqual';
import { outputToString } from '../outputToString';

const list = defineType('unknown[]', (value): value is unknown[] => Array.isArray(value));

const decimal = defineType('Big', (value) => value instanceof Big);
const money = defineType(
  '{ value: Big, currencyCode: string }',
  (value): value is { value: Big; currencyCode: string } =>
    isObject(value) && value.value instanceof Big && typeof value.currencyCode === 'string',
);
const amount: Type<number | string | Big | { value: Big; currencyCode: string }> = {
  ...either(either(number, string), either(decimal, money)),
  name: 'number | string | CurrencyObject',
};

/** Formats amounts as in English, whatever the page's language. */
const english = new I18nHelper();

export const generalPipes = [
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
  definePipe({
    name: 'isEqualTo',
    description: 'Whether two values are deeply equal.',
    example: ['{{ 1 | isEqualTo :"1" }}', 'false'],
    input: unknown,
    parameters: [['comparand', unknown]],
    output: 'boolean',
    run: isEqual,
  }),
  definePipe({
    name: 'isNotEqualTo',
    description: 'Whether two values differ.',
    example: ['{{ 1 | isNotEqualTo :"1" }}', 'true'],
    input: unknown,
    parameters: [['comparand', unknown]],
    output: 'boolean',
    run: (value, comparand) => !isEqual(value, comparand),
  }),
  definePipe({
    name: 'onError',
    description: 'Replaces the value if the expression failed before this pipe.',
    example: ['{{ "abc" | toNumber | onError :"n/a" }}', 'n/a'],
    input: unknown,
    parameters: [['defaultIfError', unknown]],
    output: 'unknown',
    isForFailures: true,
    run: (_, defaultIfError) => defaultIfError,
  }),
  definePipe({
    name: 'onNullish',
    aliases: ['defaultIfNull'],
    description: 'Replaces a missing value.',
    example: ['{{ null | onNullish :"none" }}', 'none'],
    input: unknown,
    parameters: [['defaultIfNull', unknown]],
    output: 'unknown',
    run: (value, defaultIfNull) => value ?? defaultIfNull,
  }),
  definePipe({
    name: 'onFalsy',
    aliases: ['defaultIfFalsy'],
    description: 'Replaces false, 0, an empty text or a missing value.',
    example: ['{{ 0 | onFalsy :"none" }}', 'none'],
    input: unknown,
    parameters: [['defaultIfFalsy', unknown]],
    output: 'unknown',
    run: (value, defaultIfFalsy) => value || defaultIfFalsy,
  }),
  definePipe({
    name: 'ifElse',
    description: 'Chooses between two values.',
    example: ['{{ true | ifElse :"yes" :"no" }}', 'yes'],
    input: unknown,
    parameters: [
      ['ifTrue', unknown],
      ['ifFalse', unknown],
    ],
    output: 'unknown',
    run: (value, ifTrue, ifFalse) => (value ? ifTrue : ifFalse),
  }),
  definePipe({
    name: 'slice',
    description: 'Returns a part of a text or a list. Negative positions count from the end.',
    example: ['{{ "hello" | slice :1 :3 }}', 'el'],
    input: either(string, list),
    parameters: [
      ['start', number],
      ['end', optional(number)],
    ],
    output: 'string | unknown[]',
    run: (value, start, end) => value.slice(start, end),
  }),
  definePipe({
    name: 'currency',
    description: 'Formats an amount of money.',
    example: ['{{ 1234.5 | currency :"USD" }}', '$1,234.50'],
    input: amount,
    parameters: [['currencyCode', optional(string)]],
    output: 'string',
    run: (value, currencyCode) => english.currency(value, currencyCode),
  }),
  definePipe({
    name: 'parseJSON',
    description: 'Parses a JSON text.',
    example: ['{{ "[1, 2, 3]" | parseJSON | slice :1 }}', '[2,3]'],
    input: anyAsString,
    output: 'unknown',
    run: (text) => JSON.parse(text),
  }),
];
