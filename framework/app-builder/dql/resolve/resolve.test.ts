import { bind } from '@framework/app-builder/testing/bind';
import { field, nothing, parent, piped, tagged, text } from '@framework/app-builder/testing/tokens';
import { fail, ok } from '@framework/results/results';
import { evaluate, evaluateText } from './evaluate';
import { getPaths } from './getPaths';
import { isExpression } from './isToken';
import { addContext, type ResolverContext } from './readData';

const record: ResolverContext = {
  contexts: [
    { name: 'Ann', items: ['a', 'b'], count: 3, nothing: undefined, none: null },
    { id: 7 },
    { title: 'Page' },
  ],
  tags: [['Form'], ['ProductZone', 'success'], ['ProductZone', 'success']],
};

it.each<[string, unknown]>([
  ['name', 'Ann'],
  ['items[1]', 'b'],
  ['nothing', undefined],
  ['none', null],
  ['$parent[1].id', 7],
  ['$(success).id', 7],
  ['$(ProductZone[1]).title', 'Page'],
  ['$root.title', 'Page'],
  ['missing | onError :5', 5],
  ['$(Nowhere) | onError :undefined', undefined],
  ['count | add :{{ $(ProductZone).id | add :1 }} | add :1', 12],
])('{{ %s }} returns its value', (text, value) => {
  expect(evaluate(bind(`{{ ${text} }}`), record)).toEqual(ok(value));
});

it.each([
  ['missing', 'missing'],
  ['constructor', 'constructor'],
  ['items[2]', '2'],
  ['name.length', 'length'],
  ['nothing.name', 'name'],
  ['none.name', 'name'],
  ['$parent[3]', '$parent[3]'],
  ['$(ProductZone[2]).id', '$(ProductZone[2])'],
  ['$external', '$external'],
  ['/(/', 'regular expression'],
  ['name | nowhere', 'Pipe not found: nowhere'],
  ['missing | constructor', 'Pipe not found: constructor'],
  ['name | onError :{{ name | nowhere }} | onError :1', 'Pipe not found: nowhere'],
])('{{ %s }} fails, and its message contains %s', (text, named) => {
  expect(evaluate(bind(`{{ ${text} }}`), record)).toEqual(fail(expect.stringContaining(named)));
});

it('fills a text with values, and writes "!error" if a part failed', () => {
  const text = bind('Hi {{ name }}, {{ name | nowhere }}{{ none }}{{ items }}!');
  expect(evaluateText(text, record)).toEqual(ok('Hi Ann, !error["a","b"]!'));
});

it('reads a value that was added as the nearest one', () => {
  const text = bind('{{ $this.typed }}{{ $(Form).typed }}{{ $parent[1].name }}{{ $(Form[1]).name }}');
  expect(evaluateText(text, addContext(record, { typed: 'x' }, ['Form']))).toEqual(ok('xxAnnAnn'));
  expect(evaluate(bind('{{ a }}'), addContext({ contexts: [] }, { a: 1 }, ['Item']))).toEqual(ok(1));
});

it('lists each value that an expression reads once, in order', () => {
  const paths = getPaths(bind('{{ a | f :{{ $root.b | g :a }} }} and {{ $root.b }}{{ $(Form) }}'));
  expect(bind('{{ a }}{{ $root.b }}{{ $(Form) }}')).toMatchObject(paths.map((value) => ({ value })));
});

it('evaluates tokens written by hand', () => {
  const withFallback = piped(field(tagged('ProductZone')), 'onError', nothing('UndefinedLiteral'));
  expect(evaluate([withFallback], { contexts: [] })).toEqual(ok(undefined));
});

it('fails without a crash on broken tokens, and on tokens nested 100,000 deep', () => {
  let nested = text('a');
  for (let depth = 0; depth < 100_000; depth += 1) nested = piped(text('a'), 'add', nested);
  const layout: unknown = [
    ...bind('{{ name }}'),
    nested,
    field(parent(JSON.parse('"constructor"'))),
    ...bind(`{{ a${'.a'.repeat(100_000)} }}`),
    ...JSON.parse('[5, null, {"_tag":"MergeField","pipes":[]}, {"_tag":"StringLiteral","value":"a"}]'),
  ];
  const expression = isExpression(layout) ? layout : [];

  expect(getPaths(expression)).toHaveLength(2);
  const [first, ...rest] = expression.map((token) => evaluate([token], record));
  expect(first).toEqual(ok('Ann'));
  expect(rest).toEqual(Array(7).fill(fail(expect.any(String))));
  expect(evaluate([], record)).toEqual(fail(expect.any(String)));
});

it('recognizes an expression by its first token', () => {
  const [token] = bind('{{ a }}');
  const values = [[token], [token, 5], [], [5, token], [{ _tag: 'a' }], 'a', { 0: token }, null];
  expect(values.map(isExpression)).toEqual([true, true, false, false, false, false, false, false]);
});
