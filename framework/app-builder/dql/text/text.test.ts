import { isOk, ok } from '@framework/results/results';
import * as fc from 'fast-check';
import {
  addPathToRoot,
  addPipes,
  type DqlExpression,
  type DqlToken,
  isStringLiteral,
  makeBooleanLiteral,
  makeEmptyRootToken,
  makeExternalScope,
  makeInspectScope,
  makeMergeField,
  makeNullLiteral,
  makeNumberLiteral,
  makeParentScope,
  makePathElement,
  makePipeToken,
  makeRegExpLiteral,
  makeRootScope,
  makeStringLiteral,
  makeTaggedIndexedScope,
  makeThisScope,
  makeUndefinedLiteral,
  type Scope,
} from '../tokens';
import { formatAST } from './formatAST';
import { parseEmbeddedExpression, parseMixedExpression, parsePureExpression } from './parse';

const text = makeStringLiteral;
const number = makeNumberLiteral;
const field = (scope: Scope, ...names: string[]) =>
  makeMergeField(addPathToRoot(makeEmptyRootToken(scope))(names.map(makePathElement)));
const thisField = (...names: string[]) => field(makeThisScope(), ...names);
const piped = (token: DqlToken, name: string, ...args: DqlToken[]) =>
  addPipes(token, [makePipeToken(name, args)]);

const formatted: [string, DqlExpression][] = [
  ['Hello {{ name | upperCase }}!', [text('Hello '), piped(thisField('name'), 'upperCase'), text('!')]],
  ['{{ $this }}', [thisField()]],
  ['{{ $this[0].title }}', [thisField('0', 'title')]],
  ['{{ items[0] }}', [thisField('items', '0')]],
  ["{{ ['first name'].length }}", [thisField('first name', 'length')]],
  ["{{ ['null']['']['it's'] }}", [thisField('null', '', "it's")]],
  ['{{ $(CategoryZone) }}', [field(makeTaggedIndexedScope('CategoryZone', 0))]],
  ['{{ $(CategoryZone[2]).id }}', [field(makeTaggedIndexedScope('CategoryZone', 2), 'id')]],
  ["{{ $parent[1]['a b'] }}", [field(makeParentScope(1), 'a b')]],
  [
    '{{ $root }}{{ $external.a }}{{ $inspect }}',
    [field(makeRootScope()), field(makeExternalScope(), 'a'), field(makeInspectScope())],
  ],
  ['{{ a | replace :"a" :"b" }}', [piped(thisField('a'), 'replace', text('a'), text('b'))]],
  [
    '{{ a | add :{{ $root.b | multiply :2 }} }}',
    [piped(thisField('a'), 'add', piped(field(makeRootScope(), 'b'), 'multiply', number(2)))],
  ],
  [`{{ "}}" | f :'say "it\\'s"' | g }}`, [piped(piped(text('}}'), 'f', text('say "it\'s"')), 'g')]],
  ['{{ 5 }}{{ -1.5e-7 }}{{ 1e+21 }}', [number(5), number(-1.5e-7), number(1e21)]],
  [
    '{{ true }}{{ null }}{{ undefined }}',
    [makeBooleanLiteral(true), makeNullLiteral(), makeUndefinedLiteral()],
  ],
  ['{{ a | matches :/[/"]\\/|}}/gi }}', [piped(thisField('a'), 'matches', makeRegExpLiteral(/[/"]\/|}}/gi))]],
  ['{{{ a }}}', [text('{'), thisField('a'), text('}')]],
  ['', []],
];

it.each(formatted)('%s is formatted from its tokens, and parsed into them again', (formatted, expression) => {
  expect(formatAST(expression)).toBe(formatted);
  expect(parseMixedExpression(formatted)).toEqual(ok(expression));
});

it.each([
  ['007', '{{ $this[7] }}'],
  ['1a', '{{ $this[1] }}'],
])('the name %s starts with a number, and is formatted as an index', (name, formatted) => {
  expect(formatAST([thisField(name)])).toBe(formatted);
});

it.each<[string, DqlExpression]>([
  ['{{ $(CategoryZone[0])}}', [field(makeTaggedIndexedScope('CategoryZone', 0))]],
  ['{{a|f:1 : b}}', [piped(thisField('a'), 'f', number(1), thisField('b'))]],
  ['{{ $this.items[0].true }}', [thisField('items', '0', 'true')]],
])('%s is parsed, though it is never formatted like this', (formatted, expression) => {
  expect(parsePureExpression(formatted)).toEqual(ok(expression));
});

it('parses an embedded expression with or without braces', () => {
  expect(parseEmbeddedExpression('$this')).toEqual(ok([thisField()]));
  expect(parseEmbeddedExpression('{{ $(ProductZone[1])}}')).toEqual(
    ok([field(makeTaggedIndexedScope('ProductZone', 1))]),
  );
  expect(isOk(parseEmbeddedExpression('Hello {{ name }}'))).toBe(false);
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

describe('random expressions and strings', () => {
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

  const scope = fc.oneof(
    fc.nat(3).map(makeParentScope),
    fc.constantFrom(makeRootScope(), makeExternalScope(), makeInspectScope()),
    fc.tuple(fc.constantFrom('Form', 'ProductZone'), fc.nat(3)).map((to) => makeTaggedIndexedScope(...to)),
  );
  const name = fc.oneof(anyText.filter(isPreserved), fc.constantFrom('true', 'null', 'title', "it']s"));

  const operand = fc.oneof(
    anyText.map(text),
    fc.double({ noNaN: true, noDefaultInfinity: true }).map((value) => number(value + 0)),
    fc.boolean().map(makeBooleanLiteral),
    fc.constantFrom(makeNullLiteral(), makeUndefinedLiteral()),
    anyText.filter(isRegExp).map((source) => makeRegExpLiteral(new RegExp(source, 'gi'))),
    fc.tuple(scope, fc.array(name)).map(([from, names]) => field(from, ...names)),
  );

  const token = (depth: number): fc.Arbitrary<DqlToken> => {
    const args = depth > 0 ? fc.array(token(depth - 1), { maxLength: 2 }) : fc.constant([]);
    const pipe = fc.tuple(fc.constantFrom('add', 'onError'), args).map((call) => makePipeToken(...call));
    return fc.tuple(operand, fc.array(pipe, { maxLength: 2 })).map((parts) => addPipes(...parts));
  };

  const isTextRun = (part?: DqlToken) => isStringLiteral(part) && part.pipes.length === 0;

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
          (isStringLiteral(part) && !/^$|{{/.test(part.value) && !isTextRun(tokens[index - 1])),
      ),
    );

  it('are parsed into the same tokens after they were formatted', () => {
    fc.assert(
      fc.property(expression, (tokens) => {
        expect(parseMixedExpression(formatAST(tokens))).toEqual(ok(tokens));
      }),
      { numRuns: 1000 },
    );
  });

  it('return a result or a failure, but never throw an error', () => {
    fc.assert(
      fc.property(anyText, (broken) => {
        for (const read of [parseMixedExpression, parseEmbeddedExpression]) {
          expect(Object.keys(read(`{{${broken}`))).toEqual([expect.stringMatching(/ok|failure/)]);
        }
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
