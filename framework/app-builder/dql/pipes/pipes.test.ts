import { bind } from '@framework/app-builder/testing/bind';
import { fail, ok } from '@framework/results/results';
import Big from 'big.js';
import { evaluate, evaluateText } from '../resolve/evaluate';
import { allPipes } from './registry';

const resolve = (text: string) => evaluate(bind(text), { contexts: [createData()] });

const createData = () => ({
  amount: new Big('12.5'),
  date: new Date(),
  list: [1, 2, 3],
  price: { value: new Big('12.5'), currencyCode: 'USD' },
  qty: '5',
  record: { a: Number.NaN, b: [new Date(5), /x/g], c: new Big('1.0') },
  same: { c: new Big(1), b: [new Date(5), /x/g], a: Number.NaN },
  stopped: Object.assign(/a/g, { lastIndex: 5 }),
});

beforeEach(() => jest.useFakeTimers({ now: new Date(2024, 0, 1) }));
afterEach(() => jest.useRealTimers());

test.each(allPipes.map(({ example }) => example))('%s returns %s', (expression, result) => {
  expect(evaluateText(bind(expression), { contexts: [{}] })).toEqual(ok(result));
});

test.each([
  ['{{ 7 | mod :-3 }}', 1],
  ["{{ '  -3.5e2kg' | toNumber }}", -350],
  ['{{ 1.005 | toFixed :2 }}', '1.00'],
  ['{{ 0 | negate }}', 0],
  ['{{ 50 | isLessThanOrEqualTo :50 }}', true],
  ["{{ 'jean-luc  picard' | titleCase }}", 'Jean-luc  Picard'],
  ["{{ 'banana' | replace :/a/g :'b' }}", 'bbnbnb'],
  ["{{ 'banana' | replaceAll :/a/ :'$&$&' }}", 'baanaanaa'],
  ["{{ 'banana' | replace :'n' :'[$&]' }}", 'ba[n]ana'],
  ["{{ 'hello' | slice :-2 }}", 'lo'],
  ['{{ list | slice :1 }}', [2, 3]],
  ['{{ price | currency }}', '$12.50'],
  ['{{ amount | currency :"EUR" }}', '€12.50'],
  ['{{ "banana" | matches :stopped }}', true],
  [`{{ "${'a'.repeat(40)}!" | matches :/^(a+)+$/ }}`, false],
  ["{{ '東京　大阪' | replace :/\\s/ :'/' }}", '東京/大阪'],
  ["{{ '東京　大阪' | replaceAll :/[^\\S\\n]/ :'/' }}", '東京/大阪'],
  ["{{ 'Ann Lee' | replace :/(?<first>\\w+) (\\w+)/ :'$2, $<first>' }}", 'Lee, Ann'],
  ["{{ 'banana' | replaceAll :/(?<two>an)(?=\\k<two>)/ :'-' }}", 'b-ana'],
  ['{{ date | formatDateDistanceToNow }}', 'less than a minute ago'],
  ['{{ "2024" | parseISODate }}', new Date(2024, 0, 1)],
  ['{{ "2024-03" | parseISODate }}', new Date(2024, 2, 1)],
  ['{{ "20240301" | parseISODate }}', new Date(2024, 2, 1)],
  ['{{ "2024-03-01T10Z" | parseISODate }}', new Date(Date.UTC(2024, 2, 1, 10))],
  ['{{ "20240301T1030+02" | parseISODate }}', new Date(Date.UTC(2024, 2, 1, 8, 30))],
  ['{{ record | isEqualTo :{{ same }} }}', true],
  ['{{ missing | toString | add :1 | onError :undefined }}', undefined],
])('%s returns %j', (expression, result) => {
  expect(resolve(expression)).toEqual(ok(result));
});

test.each([
  ['{{ qty | add :1 }}', 'add: expected number, got 5'],
  ['{{ 7 | mod :"a" }}', 'modulo: Parameter modulus: expected number, got a'],
  ['{{ 5 | divideBy :0 }}', 'divideBy: divide by 0'],
  ['{{ "2024-02-30" | parseISODate }}', 'parseISODate: Invalid date string: 2024-02-30'],
  ['{{ "202403" | parseISODate }}', 'parseISODate: Invalid date string: 202403'],
  ['{{ "abc" | toNumber | toString }}', 'toString: toNumber: cannot parse string abc'],
  ['{{ "a" | replace }}', 'replace: Parameter searchStringOrRegExp is required'],
  ['{{ "%" | decodeURI }}', 'URI malformed'],
  ['{{ "a" | constructor }}', 'Pipe not found: constructor'],
])('%s fails with "%s"', (expression, failure) => {
  expect(resolve(expression)).toEqual(fail(failure));
});
