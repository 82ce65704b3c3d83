import {
  boolean,
  field,
  nothing,
  number,
  parent,
  piped,
  regExp,
  tagged,
  text,
  thisField,
} from '@framework/app-builder/testing/tokens';
import { isOk, ok } from '@framework/results/results';
import * as fc from 'fast-check';
import type { DqlExpression } from '../tokens';
import { parseMixedExpression, parsePureExpression } from './parse';

it.each<[string, DqlExpression]>([
  ['Hello {{ name | upperCase }}!', [text('Hello '), piped(thisField('name'), 'upperCase'), text('!')]],
  ['{{ $this }}', [thisField()]],
  ['{{ $this[0].title }}', [thisField('0', 'title')]],
  ['{{ items[0] }}', [thisField('items', '0')]],
  ["{{ ['first name'].length }}", [thisField('first name', 'length')]],
  ["{{ ['null']['']['it's'] }}", [thisField('null', '', "it's")]],
  ['{{ $(CategoryZone) }}', [field(tagged('CategoryZone'))]],
  ['{{ $(CategoryZone[2]).id }}', [field(tagged('CategoryZone', 2), 'id')]],
  ["{{ $parent[1]['a b'] }}", [field(parent(1), 'a b')]],
  [
    '{{ $root }}{{ $external.a }}{{ $inspect }}',
    [
      field({ _tag: 'RootContext' }),
      field({ _tag: 'ExternalContext' }, 'a'),
      field({ _tag: 'InspectContext' }),
    ],
  ],
  ['{{ a | replace :"a" :"b" }}', [piped(thisField('a'), 'replace', text('a'), text('b'))]],
  [
    '{{ a | add :{{ $root.b | multiply :2 }} }}',
    [piped(thisField('a'), 'add', piped(field({ _tag: 'RootContext' }, 'b'), 'multiply', number(2)))],
  ],
  [`{{ "}}" | f :'say "it\\'s"' | g }}`, [piped(piped(text('}}'), 'f', text('say "it\'s"')), 'g')]],
  ['{{ 5 }}{{ -1.5e-7 }}{{ 1e+21 }}', [number(5), number(-1.5e-7), number(1e21)]],
  [
    '{{ true }}{{ null }}{{ undefined }}',
    [boolean(true), nothing('NullLiteral'), nothing('UndefinedLiteral')],
  ],
  ['{{ a | matches :/[/"]\\/|}}/gi }}', [piped(thisField('a'), 'matches', regExp(/[/"]\/|}}/gi))]],
  ['{{{ a }}}', [text('{'), thisField('a'), text('}')]],
  ['', []],
  ['{{ $(CategoryZone[0])}}', [field(tagged('CategoryZone'))]],
  ['{{a|f:1 : b}}', [piped(thisField('a'), 'f', number(1), thisField('b'))]],
  ['{{ $this.items[0].true }}', [thisField('items', '0', 'true')]],
])('%s is parsed', (written, expression) => {
  expect(parseMixedExpression(written)).toEqual(ok(expression));
});

it('rejects a pure expression with text before or after its braces', () => {
  expect(['a', ' {{ a }}', '{{ a }}.', '{{ a }}{{ b }}', ''].map(parsePureExpression).some(isOk)).toBe(false);
});

it.each([
  '{{',
  '{{ }}',
  '{{ a',
  '{{ a } }',
  '{{ a | }}',
  '{{ a b }}',
  '{{ a | f : }}',
  '{{ a. }}',
  '{{ a[b] }}',
  '{{ "a }}',
  "{{ 'a\\' }}",
  '{{ /a }}',
  '{{ $nowhere }}',
  '{{ {{ a }} }}',
])('%s fails to parse', (broken) => {
  expect(parseMixedExpression(broken)).toEqual({ failure: expect.stringContaining('Unreadable expression') });
});

describe('random texts', () => {
  const anyText = fc.string({ unit: fc.constantFrom(...`"'\\/[]{}|:. -\n$a0日`) });

  it('return a result or a failure, but never throw an error', () => {
    fc.assert(
      fc.property(anyText, (broken) => {
        expect(Object.keys(parseMixedExpression(`{{${broken}`))).toEqual([
          expect.stringMatching(/ok|failure/),
        ]);
      }),
      { numRuns: 1000 },
    );
  });

  it.each(['{', '{{', '{{ a | f :', '[', "\\'", '/[', '$(', ' ', '\\', '0', 'a.', '{{ a }}'])(
    '%j repeated 100,000 times is parsed without delay',
    (repeated) => {
      const long = repeated.repeat(100_000);
      for (const start of ['', '{{', "{{ '", '{{ "', '{{ /', '{{ /[', '{{ $(', '{{ a']) {
        expect(Object.keys(parseMixedExpression(start + long))).toHaveLength(1);
      }
    },
  );
});
