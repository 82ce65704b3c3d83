import { g, numberGuard, objectGuard, stringGuard } from './guards';

enum Level {
  low = 0,
  high = 1,
}

const cases: [string, (value: unknown) => boolean, unknown[], unknown[]][] = [
  ['number', g.number(), [1, Number.NaN, Number.POSITIVE_INFINITY], ['1', null]],
  ['strict number', g.number({ strict: true }), [0], [Number.NaN, Number.NEGATIVE_INFINITY]],
  ['object', g.object(), [{}, new Date()], [null, [], () => 1]],
  ['strict object', g.object({ strict: true }), [{}, Object.create(null)], [new Date(), new Error('x')]],
  ['object whose only key is "strict"', g.object({ strict: g.boolean() }), [{ other: 1 }], [null]],
  [
    'absent optional property',
    g.properties({ a: g.string().optional() }),
    [{}, { a: undefined }],
    [{ a: 1 }],
  ],
  ['required property', g.object({ a: g.string() }), [{ a: '' }, Object.create({ a: 'inherited' })], [{}]],
  ['tuple', g.tuple(g.string(), g.number()), [['a', 1]], [['a'], ['a', 1, 2]]],
  ['enum with reverse entries', g.enum(Level), [0, 'low'], [2]],
  ['strict enum', g.enum(Level, { strict: true }), [0, 1], ['low']],
  ['literal', g.literal(Number.NaN, 0), [Number.NaN, -0], ['0']],
  // biome-ignore lint/suspicious/noThenProperty: an incomplete promise that the guard must reject.
  ['promise', g.promise(), [Promise.resolve()], [{ then: () => 1 }]],
  ['record', g.record(g.number()), [{}, { a: 1 }], [{ a: '1' }, []]],
  ['chained modifiers', g.string().optional().nullable(), ['a', null, undefined], [1]],
  ['maybe around a guard', g.maybe(g.string()), ['a', null, undefined], [1]],
  ['maybe namespace', g.maybe().string(), ['a', null, undefined], [1]],
  ['nullable namespace', g.nullable().array(g.string()), [null, [], ['a']], [undefined, [1]]],
  [
    'object with a property of any value',
    objectGuard('data', ['name', stringGuard], ['size', numberGuard.optional()]),
    [{ data: null, name: 'a' }],
    [{ name: 'a' }, { data: null }, null],
  ],
];

test.each(cases)('%s guard', (_name, guard, accepted, rejected) => {
  expect(accepted.map((value) => guard(value))).toEqual(accepted.map(() => true));
  expect(rejected.map((value) => guard(value))).toEqual(rejected.map(() => false));
});
