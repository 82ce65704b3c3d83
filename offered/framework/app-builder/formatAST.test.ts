import type { DqlToken, Scope } from '@framework/app-builder/dql/tokens';
import { bind } from '@framework/app-builder/testing/bind';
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
import * as fc from 'fast-check';
import { formatAST } from './formatAST';

it.each([
  'Hello {{ name | upperCase }}!',
  '{{ $this }}',
  '{{ $this[0].title }}',
  "{{ ['first name'].length }}",
  "{{ ['null']['']['it's'] }}",
  '{{ $(CategoryZone) }}',
  '{{ $(CategoryZone[2]).id }}',
  "{{ $parent[1]['a b'] }}",
  '{{ $root }}{{ $external.a }}{{ $inspect }}',
  '{{ a | add :{{ $root.b | multiply :2 }} }}',
  `{{ "}}" | f :'say "it\\'s"' | g }}`,
  '{{ -1.5e-7 }}{{ 1e+21 }}{{ true }}{{ null }}{{ undefined }}',
  '{{ a | matches :/[/"]\\/|}}/gi }}',
  '{{{ a }}}',
])('%s is formatted as it was written', (written) => {
  expect(formatAST(bind(written))).toBe(written);
});

it.each([
  ['007', '{{ $this[7] }}'],
  ['1a', '{{ $this[1] }}'],
])('the name %s starts with a number, and is formatted as an index', (name, formatted) => {
  expect(formatAST([thisField(name)])).toBe(formatted);
});

const anyText = fc.string({ unit: fc.constantFrom(...`"'\\/[]{}|:. -\n$a0日`) });

const isRegExp = (source: string): boolean => {
  try {
    return Boolean(new RegExp(source));
  } catch {
    return false;
  }
};

/** Names such as "007" and "7th" are formatted as the index 7, and would not be restored. */
const isPreserved = (name: string) => !/^\s*[+-]?\d/.test(name) || /^(0|-?[1-9]\d*)$/.test(name);

const scope: fc.Arbitrary<Scope> = fc.oneof(
  fc.nat(3).map(parent),
  fc.constantFrom('RootContext', 'ExternalContext', 'InspectContext').map((_tag) => ({ _tag })),
  fc.tuple(fc.constantFrom('Form', 'ProductZone'), fc.nat(3)).map((to) => tagged(...to)),
);
const name = fc.oneof(anyText.filter(isPreserved), fc.constantFrom('true', 'null', 'title', "it']s"));

const operand = fc.oneof(
  anyText.map(text),
  fc.double({ noNaN: true, noDefaultInfinity: true }).map((value) => number(value + 0)),
  fc.boolean().map(boolean),
  fc.constantFrom(nothing('NullLiteral'), nothing('UndefinedLiteral')),
  anyText.filter(isRegExp).map((source) => regExp(new RegExp(source, 'gi'))),
  fc.tuple(scope, fc.array(name)).map(([from, names]) => field(from, ...names)),
);

const token = (depth: number): fc.Arbitrary<DqlToken> => {
  const args = depth > 0 ? fc.array(token(depth - 1), { maxLength: 2 }) : fc.constant([]);
  const pipes = fc.array(fc.tuple(fc.constantFrom('add', 'onError'), args), { maxLength: 2 });
  return fc
    .tuple(operand, pipes)
    .map(([start, calls]) => calls.reduce((value, [pipe, each]) => piped(value, pipe, ...each), start));
};

const isTextRun = (part?: DqlToken) => part?._tag === 'StringLiteral' && part.pipes.length === 0;

/**
 * Random expressions, without strings outside of braces that would not be restored: those that are empty, contain
 * "{{", or follow another string.
 */
const expression = fc
  .array(token(3))
  .map((tokens) =>
    tokens.filter(
      (part, index) =>
        !isTextRun(part) ||
        (part._tag === 'StringLiteral' && !/^$|{{/.test(part.value) && !isTextRun(tokens[index - 1])),
    ),
  );

it('random expressions are parsed into the same tokens after they were formatted', () => {
  fc.assert(
    fc.property(expression, (tokens) => {
      expect(bind(formatAST(tokens))).toEqual(tokens);
    }),
    { numRuns: 1000 },
  );
});
